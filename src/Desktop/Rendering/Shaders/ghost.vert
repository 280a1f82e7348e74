// Draws a figure where something hides it: in its own colours, but bluish and see-through, or it would seem to stand before that thing.
#include scene.glsl
#include place.glsl

layout(location = 1) in vec4 aNormal;
layout(location = 2) in vec4 aColor;
layout(location = 7) in vec4 aTint;

out vec4 vColor;

uniform float uAhead;                    // the share of the way to the eye by which the figure comes forward

void main()
{
    vec3 position = aPosition, normal = aNormal.xyz;
#if JOINTS
    bend(position, normal);
#endif
    vec3 world = place(position);
    normal = normalize(vec3(dot(aRow0.xyz, normal), dot(aRow1.xyz, normal), dot(aRow2.xyz, normal)));
    vec3 color = mix(aColor.rgb, aTint.rgb, aSurface.z) * (0.72 + 0.28 * max(dot(normal, uSunFrom.xyz), 0.0));
    vColor = vec4(mix(color, vec3(0.62, 0.72, 1.0), 0.4), 0.6);
    gl_Position = uView * vec4(mix(world, uEye.xyz, uAhead), 1.0);
}
