using System.Numerics;
using System.Runtime.InteropServices;

namespace Tidemark.Desktop.Rendering;

// The shadows of things that move.
internal sealed partial class ShadowMap
{
    private const float MostSway = 0.2f;            // metres by which the wind moves a treetop

    private readonly List<MovingCaster> _moving = [];
    private readonly List<ShadowPart> _inSight = [];

    private void AddMoving(KnownMesh known, in Frustum sight, MeshShelf meshes)
    {
        known.IsKept = false;
        var ground = _slant.Cast(known.Mesh.Bounds);
        if (!ground.Overlaps(_tiles.Area) || !_slant.FallsInto(sight, known.Mesh.Bounds))
            return;
        var options = known.Mesh.Joints is null ? ShaderOptions.None : ShaderOptions.Joints;
        _moving.Add(new MovingCaster(meshes.Find(known.Mesh.Mesh), options, Describe(known, meshes), ground));
    }

    /// <summary>When the camera moves on, new ground takes the place of old ground in the map. So the ground in sight may lie in several parts of the map. Each part is drawn by itself.</summary>
    private void DrawMoving()
    {
        _inSight.Clear();
        _tiles.LocateShown(_tiles.Area, _inSight);
        foreach (var part in CollectionsMarshal.AsSpan(_inSight))
        {
            _shown.Bind(part.Pixels);
            Begin(new Rect(part.Ground.Min - new Vector2(MostSway), part.Ground.Max + new Vector2(MostSway)));
            foreach (ref readonly var caster in CollectionsMarshal.AsSpan(_moving))
            {
                if (caster.Ground.Overlaps(_drawnGround))
                    _batches.Add(caster.Mesh, caster.Mesh.Shadow, caster.Options, caster.Copy);
            }
            DrawBatches(part.Ground);
        }
    }

    /// <param name="Ground">The ground on which its shadow falls.</param>
    private readonly record struct MovingCaster(DeviceMesh Mesh, ShaderOptions Options, MeshInstance Copy, Rect Ground);
}
