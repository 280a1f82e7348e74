using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Many small copies of one thing, such as the particles of an effect.</summary>
public sealed class DrawnSwarm : DrawnItem
{
    private Member[] _members = new Member[16];

    /// <summary>The shape of each copy; without one the copies are soft round spots that face the viewer.</summary>
    public Mesh? Mesh { get; set; }

    /// <summary>Says how much the copies of a mesh glow.</summary>
    public Material? Material { get; set; }

    public int Count { get; private set; }
    public ReadOnlySpan<Member> Members => _members.AsSpan(0, Count);

    public void Clear() => Count = 0;

    public void Add(in Member member)
    {
        if (Count == _members.Length)
            Array.Resize(ref _members, Count * 2);
        _members[Count++] = member;
    }

    /// <param name="Step">How far the copy moved in the last tick.</param>
    /// <param name="Size">Scales the mesh, or is the width of a spot: in metres, or in units of the canvas.</param>
    public readonly record struct Member(Vector3 Position, Vector3 Step, Quaternion Turn, float Size, Color32 Color);
}
