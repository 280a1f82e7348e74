#include scene.glsl
#include place.glsl

layout(location = 1) in vec4 aNormal;    // the middle of all faces that meet here, so that the line has no gaps
layout(location = 7) in vec4 aTint;

out vec4 vColor;

uniform float uWidth;                    // 0 for the shape itself, 1 for its line
uniform float uAhead;                    // metres by which the thing is moved towards the eye
uniform float uAbove;                    // a height in the world: parts of the thing that lie lower are moved further towards the eye, until they reach it
uniform vec4 uColor;                     // the colour of all lines; if it is clear, each thing has its own

void main()
{
    vec3 position = aPosition, normal = aNormal.xyz;
#if JOINTS
    bend(position, normal);
#endif
    vec3 world = place(position);
    normal = normalize(vec3(dot(aRow0.xyz, normal), dot(aRow1.xyz, normal), dot(aRow2.xyz, normal)));
    // The line has the same width on the screen, however far away the thing is.
    world += normal * aSurface.y * uWidth * distance(world, uEye.xyz) / 24.0;
    vec3 ahead = normalize(uEye.xyz - world);
    // If the eye looks from the side, the way to it hardly rises, and the thing would be moved too far.
    world += ahead * max(uAhead, (uAbove - world.y) / max(ahead.y, 0.5));
    vColor = uColor.a > 0.0 ? uColor : aTint;
    gl_Position = uView * vec4(world, 1.0);
}
