#include scene.glsl

in vec3 vWorld;
out vec4 oColor;

uniform sampler2DShadow uShadowMap;
uniform sampler2D uGroundMap;            // metres to the shore, openness, metres to sunken land
uniform sampler2D uNoise;                // four kinds of clouds that repeat: wide, fine, bands, the net of light under water
uniform vec3 uColors[4];                 // from the shore to the open sea

void main()
{
    float time = uEye.w;
    vec2 at = vWorld.xz * uGround.x + uGround.zw;
    vec2 outside = max(abs(at - 0.5) - 0.499, 0.0);
    vec3 ground = texture(uGroundMap, clamp(at, 0.001, 0.999)).rgb;
    float shore = ground.r + length(outside) * uGround.y;

    float drift = texture(uNoise, vWorld.xz * 0.034 + vec2(time * 0.0075, -time * 0.005)).r;
    // The wide clouds bend the fine ones, so that nothing ever moves as a whole.
    vec4 fine = texture(uNoise, vWorld.xz * 0.106 - vec2(time * 0.0125, time * 0.0062) + drift * 0.05);
    float d = shore + (drift - 0.5) * 0.7;

    // Over land that has not risen yet the water stays shallow, and deepens only slowly with the distance.
    float bank = 1.0 - smoothstep(-2.2, 1.6, ground.b + (drift - 0.5) * 2.0);
    float depth = mix(d, min(d, 1.3 + d * 0.2 + (drift - 0.5) * 2.4), bank);

    // Soft steps from lagoon to open sea.
    vec3 color = mix(uColors[0], uColors[1], smoothstep(0.2, 1.9, depth));
    color = mix(color, uColors[2], smoothstep(1.9, 5.2, depth));
    color = mix(color, uColors[3], smoothstep(6.0, 17.0, depth));

    // A net of light on the shallow ground, and lazy bands on the open water.
    float clear = 1.0 - clamp((distance(vWorld, uEye.xyz) - uHazeRange.x) * uHazeRange.y, 0.0, 1.0);
    color += fine.a * vec3(0.10, 0.15, 0.13) * (smoothstep(0.2, 1.0, shore) - smoothstep(1.2, 3.2, depth)) * smoothstep(0.25, 0.7, drift);
    float band = texture(uNoise, vec2(vWorld.x * 0.034 + vWorld.z * 0.0125, vWorld.z * 0.1375) + vec2(time * 0.0062, time * 0.0187)).b;
    float glint = smoothstep(0.79, 0.82, band + 0.14 * (drift - 0.5)) * smoothstep(1.8, 4.0, shore);
    color += glint * vec3(0.05, 0.08, 0.07) * clear;
    // Here and there a band breaks into a white crest.
    float crest = smoothstep(0.86, 0.88, band * (0.72 + 0.34 * fine.g)) * smoothstep(2.5, 4.5, shore) * (1.0 - bank) * clear;
    color = mix(color, vec3(0.98, 1.0, 1.0), 0.6 * crest);

    // On moving water nobody sees how soft the edge of a shadow is.
    float sun = texture(uShadowMap, shadowPlace(vec3(vWorld.x, vWorld.y + 0.25, vWorld.z)));
    color *= mix(vec3(0.62, 0.72, 0.82), vec3(1.0), sun);

    // The foam line breathes against the shore; a second thin line runs outward and fades.
    float detail = fine.g;
    float breath = 0.22 + 0.14 * sin(time * 1.1 + drift * 5.0);
    float foam = 1.0 - smoothstep(breath - 0.03, breath + 0.03, shore - (detail - 0.5) * 0.22);
    foam *= smoothstep(-0.55, -0.35, shore);
    float run = fract(time * 0.16 + drift * 0.25);
    float ring = abs(shore - 0.45 - run * 1.5 + (detail - 0.5) * 0.25);
    foam = max(foam, (1.0 - smoothstep(0.0, 0.03, ring - 0.08 * smoothstep(0.28, 0.62, detail))) * (1.0 - run * run) * 0.95 * smoothstep(0.26, 0.36, detail));

    float cover = mix(0.78, 1.0, smoothstep(0.0, 2.0, d));
    color = mix(color, vec3(0.98, 1.0, 1.0) * mix(0.8, 1.0, sun), foam);
    oColor = vec4(sqrt(tone(haze(color, vWorld))), max(cover, foam));
}
