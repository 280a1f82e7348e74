// What all surfaces of one picture share. Colours are squared to leave sRGB and rooted to return to it, so that a sunlit
// top face shows exactly its palette colour.
layout(std140) uniform Scene
{
    mat4 uView;                          // from the world to the picture
    vec4 uEye;                           // place of the camera; w: seconds, for what moves by itself
    vec4 uSunFrom;                       // towards the sun; w: height of the sea
    vec4 uSun;                           // w: 1 where there is a sea
    vec4 uSky;                           // light from above
    vec4 uBounce;                        // light from below
    vec4 uHaze;                          // colour of the haze; w: how much it hides at most
    vec4 uHazeRange;                     // x: where the haze begins; y: 1 / its depth; z: where shadows end
    vec4 uShadowSlant;                   // xy: how far a shadow falls to the west and to the south for each metre of height; z: top of the shadow map; w: 1 / its depth
    vec4 uShadowScale;                   // xy: 1 / size of the whole shadow map in metres; zw: one texel, as a share of the map
    vec4 uShadowFrom;                    // xy: the ground at the corner of the shadow map
    vec4 uGround;                        // x: 1 / size of the ground map; y: metres to the shore that a place gains for each width of the map by which it lies outside; zw: shift of the map
    vec4 uWave;                          // land that rises: where it began, how far it has come, and how wide the wave is
    vec4 uLampPlace[4];                  // w: 1 / reach of the lamp
    vec4 uLampColor[4];
};

// Identity up to 0.7, then a soft shoulder: bright colours keep their hue instead of clipping.
vec3 tone(vec3 c)
{
    vec3 over = max(c - 0.7, 0.0);
    return min(c, 0.7) + 0.3 * over / (over + 0.3);
}

// How much of a place the haze hides.
float hazed(vec3 world)
{
    float far = clamp((distance(world, uEye.xyz) - uHazeRange.x) * uHazeRange.y, 0.0, 1.0);
    return uHaze.w * far * far * (3.0 - 2.0 * far);
}

vec3 haze(vec3 c, vec3 world)
{
    return mix(c, uHaze.rgb, hazed(world));
}

// Where a point looks up its shadow. The map shows the ground as the sun sees it, so a point is moved along the light onto
// the ground; its height is the depth. The map holds what the camera sees and repeats itself beyond; very far things count
// as lit.
vec3 shadowPlace(vec3 world)
{
    vec2 ground = world.xz - world.y * uShadowSlant.xy;
    // Steps of a few centimetres are finer than the map, so they cast nothing.
    float depth = (uShadowSlant.z - world.y - 0.04) * uShadowSlant.w;
    return vec3((ground - uShadowFrom.xy) * uShadowScale.xy, distance(world, uEye.xyz) > uHazeRange.z ? 0.0 : depth);
}
