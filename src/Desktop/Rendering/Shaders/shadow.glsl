uniform sampler2DShadow uShadowMap;

// The share of sunlight that reaches a place given by shadowPlace.
float sunlight(vec3 place)
{
#if SOFT_SHADOWS
    // Three smooth samples around the place look as soft as five, and without a graphics card each one takes a twentieth of the picture's time.
    vec2 r = uShadowScale.zw * 1.05;
    return (texture(uShadowMap, place + vec3(0.97 * r.x, 0.26 * r.y, 0.0)) + texture(uShadowMap, place + vec3(-0.71 * r.x, 0.71 * r.y, 0.0))
        + texture(uShadowMap, place + vec3(-0.26 * r.x, -0.97 * r.y, 0.0))) / 3.0;
#else
    return texture(uShadowMap, place);
#endif
}
