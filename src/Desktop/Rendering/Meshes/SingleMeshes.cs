using System.Numerics;
using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>Draws meshes that cannot be drawn together with all others, such as see-through ones.</summary>
internal sealed unsafe class SingleMeshes(GL gl, DrawLog log, MeshShelf meshes, ProgramSet programs, StreamBuffer<MeshInstance> instances)
{
    private const int MostWalkers = 64;

    /// <summary>Adds a copy of the mesh to the buffer, and returns its number there. The buffer must be sent to the graphics card before the copy is drawn.</summary>
    public int Add(DrawnMesh mesh, int slot)
    {
        instances.Add(meshes.Describe(mesh, mesh.Slots[slot]));
        return instances.Count - 1;
    }

    /// <param name="copy">The number that <see cref="Add"/> gave.</param>
    /// <param name="count">How many copies of this mesh to draw, which must follow each other in the buffer.</param>
    public void Draw(DrawnMesh mesh, int slot, int copy, ShaderOptions options, int count = 1)
    {
        Use(mesh, options);
        Draw(mesh, slot, copy, count);
    }

    /// <summary>Draws a mesh whose material has special values, such as grass that has been cut.</summary>
    public void DrawOwn(DrawnMesh mesh, int slot, int copy, ShaderOptions options, CameraPicture picture)
    {
        var program = Use(mesh, options | ShaderOptions.Own);
        var look = mesh.Slots[slot];
        program.Set("uGrass", look.Find("_GrainAgentDirection", Vector4.Zero) with { W = Grass.HeightOf(look) });
        program.Set("uFill", new Vector4(look.Find("_FillStart", Vector4.Zero).X, look.Find("_FillEnd", Vector4.Zero).X, look.Find("_FillState", Vector4.One).X, 0));
        program.Set("uFillColor", look.Find("_FillColor", Vector4.One));
        var walkers = picture.Globals.TryGetValue("_NumberOfGrassAgents", out var number) && picture.Globals.TryGetValue("_Positions", out var places)
            ? places.AsSpan(0, Math.Clamp((int)number[0].X, 0, Math.Min(places.Length, MostWalkers)))
            : [];
        if (walkers.Length > 0)
            program.Set("uWalkers", walkers);
        program.Set("uWalkerCount", walkers.Length);
        Draw(mesh, slot, copy);
    }

    private ShaderProgram Use(DrawnMesh mesh, ShaderOptions options)
    {
        if (mesh.Joints is not null)
            options |= ShaderOptions.Joints;
        if (meshes.Find(mesh.Mesh).Sways)
            options |= ShaderOptions.Sway;
        return programs.Use(options);
    }

    private void Draw(DrawnMesh mesh, int slot, int copy, int count = 1)
    {
        var device = meshes.Find(mesh.Mesh);
        var part = device.Slots[Math.Min(slot, device.Whole)];
        gl.BindVertexArray(device.Surface.Array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, instances.Id);
        MeshBatches.Point(gl, copy);
        gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)part.Count, DrawElementsType.UnsignedInt, (void*)(part.Start * sizeof(uint)), (uint)count);
        log.Add(part.Count / 3 * count);
    }
}
