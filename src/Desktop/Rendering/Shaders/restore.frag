uniform sampler2D uStillMap;

void main()
{
    gl_FragDepth = texelFetch(uStillMap, ivec2(gl_FragCoord.xy), 0).r;
}
