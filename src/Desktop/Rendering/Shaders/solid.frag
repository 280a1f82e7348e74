#include scene.glsl
#include shadow.glsl

in vec3 vLit;
in vec3 vShaded;
in vec3 vShadow;
out vec4 oColor;
#if WATER
in float vHeight;
#endif
#if CLEAR
in float vAlpha;
#endif

void main()
{
    // Some sun is left in every shadow, as on the ground around.
    vec3 color = mix(vShaded, vLit, mix(0.3, 1.0, sunlight(vShadow)));
#if WATER
    // Darker and richer where it is wet, and under water the colour of the lagoon.
    float wet = smoothstep(-0.12, 0.0, vHeight) - smoothstep(0.04, 0.2, vHeight);
    color = mix(color, color * color * vec3(0.9, 0.95, 1.0) + color * 0.1, 0.55 * wet);
    color = mix(color, vec3(0.4, 0.8, 0.78), 0.9 * (1.0 - smoothstep(-0.5, 0.0, vHeight)));
#endif
#if CLEAR
    oColor = vec4(color, vAlpha);
#else
    oColor = vec4(color, 1.0);
#endif
}
