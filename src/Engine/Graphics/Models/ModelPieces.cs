namespace Tidemark.Engine;

/// <summary>A mesh cut up at some of its joints, so that each piece can move by itself. A piece has its joint at the origin; piece 0 is the rest.</summary>
internal sealed class ModelPieces
{
    private readonly Mesh?[] _pieces;

    /// <param name="cuts">One bit for each joint that carries a piece of its own.</param>
    public ModelPieces(Mesh whole, uint cuts)
    {
        var owners = new int[whole.Joints.Length];
        for (var joint = 1; joint < owners.Length; joint++)
            owners[joint] = (cuts & 1u << joint) != 0 ? joint : owners[whole.Joints[joint].Parent];
        var builders = new MeshBuilder?[owners.Length];
        var moved = new int[whole.Vertices.Length];
        Array.Fill(moved, -1);
        foreach (var index in whole.Indices)
        {
            var vertex = whole.Vertices[index];
            var owner = owners[vertex.Joint];
            var builder = builders[owner] ??= new MeshBuilder();
            if (moved[index] < 0)
            {
                moved[index] = builder.Vertices.Count;
                vertex.Position -= whole.Joints[owner].Pivot;
                vertex.Joint = 0;
                builder.Vertices.Add(vertex);
            }
            builder.Indices.Add((uint)moved[index]);
        }
        foreach (var index in whole.Shadow)
            builders[owners[whole.Vertices[index].Joint]]!.Shadow.Add((uint)moved[index]);
        _pieces = [.. builders.Select((builder, joint) => builder?.Build(whole.Joints[joint].Name))];
    }

    /// <summary>The piece that a joint carries; none if the joint was not cut, or carries nothing.</summary>
    public Mesh? this[int joint] => _pieces[joint];
}
