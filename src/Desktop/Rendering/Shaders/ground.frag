#include scene.glsl
#include shadow.glsl

in vec3 vWorld;
in vec3 vColor;
in vec3 vAmbient;
in vec3 vShadow;
in vec2 vSun;
in vec2 vSlow;
out vec4 oColor;

uniform sampler2D uGroundMap;            // metres to the shore, openness, metres to sunken land

void main()
{
    vec3 albedo = vColor * vColor;
    float open = mix(1.0, texture(uGroundMap, vWorld.xz * uGround.x + uGround.zw).g, vSun.y);
    float height = vWorld.y - uSunFrom.w;
    // Sand near the waterline is wet: darker and richer.
    float wet = uSun.w * (smoothstep(-0.12, 0.0, height) - smoothstep(0.02, vSlow.y, height));
    albedo = mix(albedo, albedo * albedo * vec3(0.74, 0.86, 0.98) + albedo * 0.1, 0.5 * wet);
    albedo = mix(albedo, vec3(0.16, 0.66, 0.62), uSun.w * 0.95 * (1.0 - smoothstep(-0.45, 0.0, height)));

    vec3 creases = mix(albedo * 0.55 + 0.05, vec3(1.0), open);
    // Some sun is left in every shadow, or those of the treetops would lie on the ground like blots.
    float sun = mix(0.3, 1.0, sunlight(vShadow));
    vec3 color = albedo * (uSun.rgb * (vSun.x * sun * mix(0.82, 1.0, open)) + vAmbient * creases * open);
    oColor = vec4(sqrt(tone(mix(color, uHaze.rgb, vSlow.x))), 1.0);
}
