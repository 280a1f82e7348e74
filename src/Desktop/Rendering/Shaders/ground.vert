#include scene.glsl
#include place.glsl

layout(location = 1) in vec4 aNormal;
layout(location = 2) in vec4 aColor;

out vec3 vWorld;
out vec3 vColor;
out vec3 vAmbient;
out vec3 vShadow;
out vec2 vSun;                           // how much the surface faces the sun, and whether it looks up
out vec2 vSlow;                          // what changes little from corner to corner: the haze, and how high the sand is wet

#include surface.glsl

void main()
{
    vWorld = place(aPosition);
    vec3 normal = normalize(vec3(dot(aRow0.xyz, aNormal.xyz), dot(aRow1.xyz, aNormal.xyz), dot(aRow2.xyz, aNormal.xyz)));
    vColor = aColor.rgb;
    vAmbient = (mix(uBounce.rgb, uSky.rgb, normal.y * 0.5 + 0.5) + lamps(vWorld, normal));
    vSun = vec2(max(dot(normal, uSunFrom.xyz), 0.0), normal.y > 0.5 ? 1.0 : 0.0);
    vShadow = shadowPlace(vWorld + normal * 0.05);
    vSlow = vec2(hazed(vWorld), 0.16 + 0.05 * sin(uEye.w * 1.1 + vWorld.x * 0.6));
    gl_Position = uView * vec4(vWorld, 1.0);
}
