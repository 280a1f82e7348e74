using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A mesh as it is to be drawn.</summary>
public sealed class DrawnMesh : DrawnItem
{
    private long _posedAt = -1;
    private Bounds _reach, _reachBefore;            // the bounds of the last two poses, in the space of the model

    public required Mesh Mesh { get; set; }

    /// <summary>The materials; see <see cref="MaterialList"/> for what each covers.</summary>
    public required IReadOnlyList<DrawnSlot> Slots { get; init; }

    /// <summary>Where each joint of the mesh is, in the space of the model; null for a mesh that never got a pose.</summary>
    public Matrix4x4[]? Joints { get; private set; }
    public Matrix4x4[]? JointsBefore { get; private set; }

    public bool CastsShadow { get; set; } = true;

    /// <summary>For a figure and what it carries: whether the player sees it through things that hide it, so that he does not lose his hero behind a palm.</summary>
    public bool ShinesThrough { get; set; }

    /// <summary>Whether the mesh is ground that comes up with the <see cref="GroundWave"/> of the picture.</summary>
    public bool RisesWithWave { get; set; }

    /// <summary>Whether the ground swells a little above its final height while the wave passes. Land on which things already stand does not: they would seem to sink in.</summary>
    public bool HasCrest { get; set; } = true;

    internal int CasterSlot { get; set; } = -1;

    /// <summary>Takes over a pose, which has one matrix for each joint.</summary>
    public void Pose(ReadOnlySpan<Matrix4x4> joints, long tick)
    {
        if (Joints is null || Joints.Length != joints.Length)
        {
            Joints = joints.ToArray();
            JointsBefore = joints.ToArray();
        }
        else if (_posedAt != tick)
        {
            (Joints, JointsBefore) = (JointsBefore!, Joints);
            _reachBefore = _reach;
        }
        joints.CopyTo(Joints);
        _reach = Mesh.FindReach(joints);
        // A figure gets no poses while it is out of sight. When it comes back, it starts in the new pose, not in an old one.
        if (_posedAt < tick - 1)
        {
            joints.CopyTo(JointsBefore);
            _reachBefore = _reach;
        }
        _posedAt = tick;
        Enclose();
    }

    /// <summary>Whether the mesh got a pose in this tick.</summary>
    public bool IsPosed(long tick) => _posedAt == tick;

    public override void MoveTo(in Matrix4x4 place, long tick)
    {
        base.MoveTo(place, tick);
        Enclose();
    }

    private void Enclose()
    {
        var bounds = Mesh.Bounds;
        if (Joints is not null)
        {
            // A figure gets no poses while it is out of sight, so its bounds leave some room for movement. A figure that falls over needs more: the bounds of its last two poses.
            var room = new Vector3(bounds.Size.Length() * 0.2f);
            bounds = new Bounds(bounds.Min - room, bounds.Max + room).Include(_reach).Include(_reachBefore);
        }
        Bounds = bounds.Transform(Now);
    }
}
