using System.Collections.Concurrent;
using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>
/// Frees what the graphics card keeps for meshes and textures that nobody uses any more. The garbage collector finds them on a
/// thread of its own, but only the drawing thread may talk to the card.
/// </summary>
internal sealed class Graveyard(GL gl)
{
    private readonly ConcurrentQueue<(Kind Kind, uint Id)> _gone = new();

    public enum Kind
    {
        Buffer,
        VertexArray,
        Texture,
        Framebuffer,
        Renderbuffer,
    }

    public void Add(Kind kind, uint id) => _gone.Enqueue((kind, id));

    public void Clear()
    {
        while (_gone.TryDequeue(out var gone))
        {
            switch (gone.Kind)
            {
                case Kind.Buffer:
                    gl.DeleteBuffer(gone.Id);
                    break;
                case Kind.VertexArray:
                    gl.DeleteVertexArray(gone.Id);
                    break;
                case Kind.Texture:
                    gl.DeleteTexture(gone.Id);
                    break;
                case Kind.Framebuffer:
                    gl.DeleteFramebuffer(gone.Id);
                    break;
                case Kind.Renderbuffer:
                    gl.DeleteRenderbuffer(gone.Id);
                    break;
            }
        }
    }
}
