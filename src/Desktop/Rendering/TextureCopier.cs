using System.Numerics;
using Silk.NET.OpenGL;
using Texture = Tidemark.Engine.Texture;

namespace Tidemark.Desktop.Rendering;

/// <summary>Draws one texture onto another, which it covers completely.</summary>
internal sealed class TextureCopier(GL gl, ShaderText texts, Textures textures) : IDisposable
{
    private readonly Paints _paints = new(gl, texts, textures, "copy.vert", "copy.frag");
    private readonly uint _array = gl.GenVertexArray();

    /// <param name="pass">The number of the pass; see <see cref="Paint"/>.</param>
    public void Copy(Texture from, RenderTexture to, Material? material, int pass)
    {
        var surface = textures.Target(to);
        var program = _paints.Use(material is { Paint: Paint.Blur } && pass == 0 ? null : material);
        if (material is { Paint: Paint.Reveal })
            program.Set("uStep", new Vector2(MathF.Max(material.Get("_Aspect").X, 0.001f)));
        else if (material is not null)
            program.Set("uStep", FindStep(material, pass) / new Vector2(from.Width, from.Height));
        textures.Bind(from, Units.Picture);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, surface.Target.Framebuffer);
        gl.Viewport(0, 0, (uint)to.Width, (uint)to.Height);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.Blend);
        gl.Disable(EnableCap.CullFace);
        gl.BindVertexArray(_array);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        surface.Finish();
    }

    public void Dispose()
    {
        _paints.Dispose();
        gl.DeleteVertexArray(_array);
    }

    /// <summary>How many pixels away the neighbours are that a pass mixes in.</summary>
    private static Vector2 FindStep(Material material, int pass)
    {
        if (material.Paint == Paint.Halo)
        {
            var direction = material.Get("_Direction");
            return new Vector2(direction.X, direction.Y) * material.Get("_Size").X;
        }
        var size = material.Get("_Parameter").X * (pass > 2 ? 0.5f : 0.35f);
        return pass % 2 == 1 ? new Vector2(0, size) : new Vector2(size, 0);
    }
}
