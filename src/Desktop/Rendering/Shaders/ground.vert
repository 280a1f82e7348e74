#include scene.glsl
#include place.glsl

layout(location = 1) in vec4 aNormal;
layout(location = 2) in vec4 aColor;

out vec3 vWorld;
out vec3 vColor;
out vec3 vAmbient;
out vec3 vShadow;
out vec2 vSun;                           // how much the surface faces the sun, and whether it looks up

#include surface.glsl

void main()
{
    vWorld = place(aPosition);
    vec3 normal = normalize(vec3(dot(aRow0.xyz, aNormal.xyz), dot(aRow1.xyz, aNormal.xyz), dot(aRow2.xyz, aNormal.xyz)));
    vColor = aColor.rgb;
    vAmbient = (mix(uBounce.rgb, uSky.rgb, normal.y * 0.5 + 0.5) + lamps(vWorld, normal));
    vSun = vec2(max(dot(normal, uSunFrom.xyz), 0.0), normal.y > 0.5 ? 1.0 : 0.0);
    vShadow = shadowPlace(vWorld + normal * 0.05);
    gl_Position = uView * vec4(vWorld, 1.0);
}
