#include scene.glsl
#include place.glsl
#include surface.glsl

layout(location = 1) in vec4 aNormal;
layout(location = 2) in vec4 aColor;     // a: how open the corner is to the sky
layout(location = 7) in vec4 aTint;
layout(location = 8) in vec4 aFlash;     // a colour to turn to, a: how far

out vec3 vLit;
out vec3 vShaded;
out vec3 vShadow;
#if WATER
out float vHeight;                       // metres above the sea
#endif
#if CLEAR
out float vAlpha;
#endif
#if OWN
uniform vec4 uFill;                      // the heights at which the thing is empty and full, and how far it is filled
uniform vec4 uFillColor;                 // multiplies the colour of the part that is not filled yet
#endif

void main()
{
    vec3 position = aPosition, normal = aNormal.xyz;
#if JOINTS
    bend(position, normal);
#endif
    vec3 world = place(position);
    normal = normalize(vec3(dot(aRow0.xyz, normal), dot(aRow1.xyz, normal), dot(aRow2.xyz, normal)));

    vec3 color = aSurface.z > 0.5 ? polish(aTint.rgb, aColor.rgb, world, normal) : aColor.rgb * aTint.rgb;
#if OWN
    if (world.y > mix(uFill.x, uFill.y, uFill.z))
        color *= uFillColor.rgb;
#endif
    light(color, aColor.a, world, normal, max(float(aExtra.z) / 255.0, aSurface.x), aFlash, vLit, vShaded);
    vShadow = shadowPlace(world + normal * 0.05);
#if WATER
    vHeight = world.y - uSunFrom.w;
#endif
#if CLEAR
    vAlpha = aTint.a;
#endif
    gl_Position = uView * vec4(world, 1.0);
}
