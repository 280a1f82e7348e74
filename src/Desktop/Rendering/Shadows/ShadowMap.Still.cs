using System.Numerics;
using System.Runtime.InteropServices;

namespace Tidemark.Desktop.Rendering;

// The shadows of things that stand still.
internal sealed partial class ShadowMap
{
    private const int SettleTicks = 30;             // ticks until a thing that moved counts as standing still
    private const int SmallSettleTicks = 300;       // ticks until a small thing counts as standing still; most goods are picked up earlier
    private const float Small = 1.5f;               // metres from corner to corner of the largest thing that counts as small

    private static bool HasSettled(KnownMesh known, long tick)
    {
        var movedAt = known.Mesh.MovedAt;
        if (known.MovedAt != movedAt)
            (known.MovedAt, known.SettlesAt) = (movedAt, movedAt + (known.Mesh.Bounds.Size.Length() < Small ? SmallSettleTicks : SettleTicks));
        var height = Grass.HeightOf(known.Mesh.Slots[0]);
        if (known.Height != height)
            (known.Height, known.SettlesAt) = (height, tick + SettleTicks);
        return tick >= known.SettlesAt;
    }

    private void Keep(KnownMesh known)
    {
        // A kept thing may have moved and come to rest between two pictures, so its last move is compared.
        if (known.IsKept && known.Shape == known.Mesh.Mesh && known.KeptFrom == known.Mesh.MovedAt)
            return;
        if (known.IsKept)
            _tiles.MarkLeft(known.Ground);
        else
            _standing.Add(known);
        (known.IsKept, known.KeptFrom) = (true, known.Mesh.MovedAt);
        (known.Shape, known.Ground) = (known.Mesh.Mesh, _slant.Cast(known.Mesh.Bounds));
        if (_tiles.MarkCome(known.Ground))
            _come.Add(known);
    }

    private void ForgetGone()
    {
        for (var i = _standing.Count - 1; i >= 0; i--)
        {
            var known = _standing[i];
            if (known.CastIn == _pictures && known.IsKept)
                continue;
            known.IsKept = false;
            _tiles.MarkLeft(known.Ground);
            _standing[i] = _standing[^1];
            _standing.RemoveAt(_standing.Count - 1);
        }
    }

    /// <summary>Draws the shadows of things that now stand still into the map of the kept shadows.</summary>
    private void DrawCome(MeshShelf meshes)
    {
        var ground = _come[0].Ground;
        foreach (var known in CollectionsMarshal.AsSpan(_come))
            ground = new Rect(Vector2.Min(ground.Min, known.Ground.Min), Vector2.Max(ground.Max, known.Ground.Max));
        var first = _spoilt.Count;
        _tiles.LocateShown(ground, _spoilt);
        for (var i = first; i < _spoilt.Count; i++)
        {
            _kept.Bind(_spoilt[i].Pixels);
            DrawStill(_come, _spoilt[i].Ground, meshes);
        }
        _come.Clear();
    }

    private void DrawTiles(in ShadowPart part, MeshShelf meshes)
    {
        _kept.Bind(part.Pixels);
        _kept.Clear(part.Pixels);
        DrawStill(_standing, part.Ground, meshes);
        _spoilt.Add(part);
    }

    private void DrawStill(List<KnownMesh> things, Rect ground, MeshShelf meshes)
    {
        Begin(ground);
        foreach (var known in CollectionsMarshal.AsSpan(things))
        {
            if (!known.Ground.Overlaps(ground))
                continue;
            var device = meshes.Find(known.Shape);
            _batches.Add(device, device.Shadow, ShaderOptions.None, Describe(known, meshes));
        }
        DrawBatches(ground);
    }
}
