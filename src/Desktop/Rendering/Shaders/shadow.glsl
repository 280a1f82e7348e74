uniform sampler2DShadow uShadowMap;

// The share of sunlight that reaches a place given by shadowPlace.
float sunlight(vec3 place)
{
#if SOFT_SHADOWS
    vec2 r = uShadowScale.zw * 1.2;
    return 0.2 * (texture(uShadowMap, place)
        + texture(uShadowMap, place + vec3(r.x, 0.4 * r.y, 0.0)) + texture(uShadowMap, place + vec3(-0.4 * r.x, r.y, 0.0))
        + texture(uShadowMap, place + vec3(-r.x, -0.4 * r.y, 0.0)) + texture(uShadowMap, place + vec3(0.4 * r.x, -r.y, 0.0)));
#else
    return texture(uShadowMap, place);
#endif
}
