import type { HttpRequest, RequestHook } from '@/api/httpClient';
import environment from '@/config/environment';

const BMP_SENSOR_DATA_HEADER_KEY = 'X-acf-sensor-data';

/** Adds the bot-defence sensor's data to requests on the paths that the configuration lists. */
export class Akamai implements RequestHook {
  private static current?: Akamai;

  static get instance(): Akamai {
    return (Akamai.current ??= new Akamai());
  }

  onFulfilled(request: HttpRequest): HttpRequest {
    const { akamaiBMPSensorData: sensorData, akamaiRestrictedResourcePaths: paths = [] } =
      environment.envVars;
    if (!sensorData || !paths.some((path) => request.url.includes(path))) return request;
    return {
      ...request,
      headers: { ...request.headers, [BMP_SENSOR_DATA_HEADER_KEY]: sensorData },
    };
  }

  onRejected(error: unknown): Promise<never> {
    return Promise.reject(error);
  }
}
