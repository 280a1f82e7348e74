in vec2 vTexture;
out vec4 oColor;

uniform sampler2D uTexture;
uniform vec4 uColorA;
uniform vec4 uNumbers;
uniform vec2 uStep;                      // the way to a neighbour in this pass; for Reveal, x is the picture's width / height

void main()
{
#if PAINT == 7 // Blur
    float weights[5] = float[](0.227, 0.195, 0.122, 0.054, 0.016);
    oColor = texture(uTexture, vTexture) * weights[0];
    for (int i = 1; i < 5; i++)
        oColor += (texture(uTexture, vTexture + uStep * float(i)) + texture(uTexture, vTexture - uStep * float(i))) * weights[i];
#elif PAINT == 8 // Halo
    vec4 picture = texture(uTexture, vTexture);
    float near = 0.0;
    for (int i = -6; i <= 6; i++)
        near = max(near, texture(uTexture, vTexture + uStep * float(i) / 6.0).a * (1.0 - 0.5 * abs(float(i)) / 6.0));
    oColor = vec4(mix(uColorA.rgb, picture.rgb, picture.a), max(picture.a, near * uColorA.a));
#elif PAINT == 9 // Reveal
    vec2 away = (vTexture - uNumbers.xy) * vec2(1.0, 1.0 / uStep.x);
    oColor = texture(uTexture, vTexture) * smoothstep(0.85, 1.0, length(away) / max(uNumbers.z, 0.0001));
#else
    oColor = texture(uTexture, vTexture);
#endif
}
