using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Draws the particles of a system among the widgets of its canvas. The system adds it to its own object.</summary>
public sealed class ParticleSheet : Graphic
{
    /// <summary>Once the widget has this many corners, no more particles are added. It can have 65,536 at most.</summary>
    private const int MostCorners = 60_000;

    /// <summary>The direction towards the light on models: to the upper left, and out of the screen.</summary>
    private static readonly Vector3 Light = Vectors.Direction(new Vector3(-0.5f, 0.7f, -0.6f));

    /// <summary>With this <see cref="UiVertex.Shape"/>, a triangle is simply filled with its colour.</summary>
    private static readonly Vector4 PlainFill = new(1, 1, 0, 0);

    internal ParticleSystem? System { get; set; }

    private bool _wasEmpty = true;

    protected internal override void OnEnabled()
    {
        IsTarget = false;
        base.OnEnabled();
    }

    protected internal override void OnLateUpdate()
    {
        var isEmpty = System is null || System.Count == 0;
        if (!isEmpty || !_wasEmpty)
            MarkShape();
        _wasEmpty = isEmpty;
    }

    protected override void Build(UiMesh mesh)
    {
        if (System is null)
            return;
        foreach (var stream in System.Streams)
        {
            foreach (ref readonly var member in stream.Swarm.Members)
            {
                if (mesh.Vertices.Count > MostCorners)
                    return;
                if (stream.Swarm.Mesh is { } model)
                    AddModel(mesh, model, member, stream.Layer.Glow);
                else
                    AddSpot(mesh, member);
            }
        }
    }

    private static void AddSpot(UiMesh mesh, in DrawnSwarm.Member member)
    {
        var (middle, half) = (new Vector2(member.Position.X, member.Position.Y), new Vector2(member.Size / 4));
        mesh.AddBox(new Rect(middle - half, middle + half), half.X, member.Color, softness: half.X);
    }

    /// <summary>Adds the faces that look at the player. Particles are so small and round that the order of faces does not matter.</summary>
    private static void AddModel(UiMesh mesh, Mesh model, in DrawnSwarm.Member member, float glow)
    {
        Color tint = member.Color;
        for (var i = 0; i + 2 < model.Indices.Length; i += 3)
        {
            var normal = Vector3.Transform(model.Vertices[model.Indices[i]].Normal, member.Turn);
            if (normal.Z >= 0)
                continue;
            var light = float.Lerp(0.72f + 0.28f * Vector3.Dot(normal, Light), 1, glow);
            mesh.AddFan(3);
            for (var corner = 0; corner < 3; corner++)
            {
                var vertex = model.Vertices[model.Indices[i + corner]];
                var place = Vector3.Transform(vertex.Position, member.Turn) * member.Size + member.Position;
                var color = tint * vertex.Color;
                mesh.Vertices.Add(new UiVertex
                {
                    Position = new Vector2(place.X, place.Y),
                    Shape = PlainFill,
                    Color = new Color(color.R * light, color.G * light, color.B * light, tint.A),
                });
            }
        }
    }
}
