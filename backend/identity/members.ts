import { randomUUID, scryptSync, timingSafeEqual } from 'node:crypto';

import type { TenantCode } from '../shared/tenants';

/** A registered customer, as the sign-in service knows them. */
export interface Member {
  id: string;
  tenantCode: TenantCode;
  email: string;
  passwordHash: string;
  givenName: string;
  familyName: string;
  /** Dialling code and number apart, both digits only; the number as people write it at home. */
  countryCode: string;
  phoneNumber: string;
  postalCode?: string;
  /** The month counts from 1. */
  birthYear?: string;
  birthMonth?: string;
  birthDay?: string;
  emailSubscription: boolean;
  phoneSubscription: boolean;
  joined: string;
}

export const diallingCodes: Record<TenantCode, string> = {
  in: '91',
  au: '61',
  za: '27',
  ca: '1',
  jp: '81',
  th: '66',
};

/** The password of all sample members. The sign-in page shows it. */
export const samplePassword = 'hungry-now';

/** The code that is accepted wherever a real service would send one to a phone. */
export const sampleOneTimeCode = '1234';

type Sample = Pick<Member, 'id' | 'givenName' | 'familyName' | 'phoneNumber' | 'postalCode'>;

const samples: Record<TenantCode, Sample> = {
  in: {
    id: '0a7e1c52-3f1b-4d5e-9c11-000000000091',
    givenName: 'Ananya',
    familyName: 'Sharma',
    phoneNumber: '9812345670',
    postalCode: '560001',
  },
  au: {
    id: '0a7e1c52-3f1b-4d5e-9c11-000000000061',
    givenName: 'Mia',
    familyName: 'Wilson',
    phoneNumber: '0412345678',
    postalCode: '2000',
  },
  za: {
    id: '0a7e1c52-3f1b-4d5e-9c11-000000000027',
    givenName: 'Thandi',
    familyName: 'Nkosi',
    phoneNumber: '0821234567',
    postalCode: '8001',
  },
  ca: {
    id: '0a7e1c52-3f1b-4d5e-9c11-000000000001',
    givenName: 'Chloé',
    familyName: 'Tremblay',
    phoneNumber: '4165550123',
    postalCode: 'M5V 2T6',
  },
  jp: {
    id: '0a7e1c52-3f1b-4d5e-9c11-000000000081',
    givenName: '美咲',
    familyName: '田中',
    phoneNumber: '09012345678',
    postalCode: '1500001',
  },
  th: {
    id: '0a7e1c52-3f1b-4d5e-9c11-000000000066',
    givenName: 'ณัฐา',
    familyName: 'ศรีสุข',
    phoneNumber: '0812345678',
    postalCode: '10330',
  },
};

export const sampleEmail = (tenantCode: TenantCode) => `${tenantCode}@example.com`;

/** A member without a date of birth. Their number is the first member's, but ends in 99. */
const secondMember = (first: Member): Member => ({
  ...first,
  id: first.id.replace('9c11', '9c12'),
  email: `${first.tenantCode}2@example.com`,
  givenName: 'Sam',
  familyName: 'Lee',
  phoneNumber: first.phoneNumber.replace(/..$/, '99'),
  birthYear: undefined,
  birthMonth: undefined,
  birthDay: undefined,
  emailSubscription: false,
  phoneSubscription: true,
});

/** In South Africa: a member who has not joined the rewards programme. */
const thirdMember = (first: Member): Member => ({
  ...first,
  id: first.id.replace('9c11', '9c13'),
  email: 'za3@example.com',
  givenName: 'Lerato',
  familyName: 'Mokoena',
  phoneNumber: '0825550103',
});

/** All members, by id. */
export function newMembers(): Map<string, Member> {
  const passwordHash = hashPassword(samplePassword);
  return new Map(
    Object.entries(samples).flatMap(([code, sample]) => {
      const tenantCode = code as TenantCode;
      const member: Member = {
        ...sample,
        tenantCode,
        email: sampleEmail(tenantCode),
        passwordHash,
        countryCode: diallingCodes[tenantCode],
        birthYear: '1994',
        birthMonth: '05',
        birthDay: '21',
        emailSubscription: true,
        phoneSubscription: false,
        joined: '2024-03-18',
      };
      const third = tenantCode === 'za' ? [thirdMember(member)] : [];
      return [member, secondMember(member), ...third].map((one) => [one.id, one] as const);
    }),
  );
}

export function findByEmail(members: Map<string, Member>, tenantCode: TenantCode, email: string) {
  const wanted = email.trim().toLowerCase();
  return [...members.values()].find(
    (member) => member.tenantCode === tenantCode && member.email === wanted,
  );
}

export function addMember(
  members: Map<string, Member>,
  member: Omit<Member, 'id' | 'joined'>,
): Member {
  const added = {
    ...member,
    id: randomUUID(),
    joined: new Date().toISOString().slice(0, 10),
  };
  members.set(added.id, added);
  return added;
}

export function hashPassword(password: string): string {
  const salt = randomUUID();
  return `${salt}:${scryptSync(password, salt, 32).toString('hex')}`;
}

export function isPassword(member: Member, password: string): boolean {
  const [salt, hash] = member.passwordHash.split(':');
  return timingSafeEqual(scryptSync(password, salt, 32), Buffer.from(hash, 'hex'));
}
