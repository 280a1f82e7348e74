out vec2 vTexture;

void main()
{
    // One triangle that covers everything.
    vTexture = vec2((gl_VertexID << 1) & 2, gl_VertexID & 2);
    gl_Position = vec4(vTexture * 2.0 - 1.0, 0.0, 1.0);
}
