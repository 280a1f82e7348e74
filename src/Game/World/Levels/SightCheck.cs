using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// Checks that the player sees what the hero uses: no pad, chest, hole or shell of a level lies in the sea, behind a roof or
/// under a sign.
/// </summary>
internal sealed class SightCheck : IContentCheck
{
    private const float Knee = 0.4f;                // metres; what is lower hides nothing
    private const float Reach = 10;                 // metres; the check leaves out what stands farther from a place
    private const float SignWidth = 1.2f;           // metres
    private const float SignHeight = 1.4f;          // metres
    private const int MostHidden = 2;               // at most so many of the five spots of a pad may be hidden

    /// <summary>Five spots of a pad, from its middle.</summary>
    private static readonly Vector3[] Spots = [Vector3.Zero, new(0.6f, 0, 0), new(-0.6f, 0, 0), new(0, 0, 0.5f), new(0, 0, -0.5f)];

    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        var settings = content.Library.FindSettings<GameSettings>();
        return
            from tree in content.Trees
            where GameStart.IsLevel(tree.Root)
            from found in FindHidden(tree.Root, settings?.GetMissionsListFor(tree.Root.Name)?.Missions ?? [])
            select content.MistakeAt(tree.Path, found.Place, found.Message);
    }

    private static IEnumerable<(SceneObject Place, string Message)> FindHidden(SceneObject level, List<string> missions)
    {
        if (level.GetComponentInChildren<GameplayCamera>(includeInactive: true)?.Transform is not { } camera)
            yield break;
        var ground = level.GetComponentInChildren<ISolidGround>(includeInactive: true);
        var order = new SiteOrder(level, missions);
        var walls = level.GetComponentsInChildren<Model>(includeInactive: true).FindAll(IsLasting);
        var signs = level.GetComponentsInChildren<LivelyCard>(includeInactive: true).FindAll(static card => card.IsSign);
        foreach (var place in FindPlaces(level))
        {
            var middle = place.Transform.Position;
            if (ground is not null && !ground.IsLand(middle.X, middle.Z) && middle.Y < ground.HeightAt(middle.X, middle.Z) + Knee)
                yield return (place, "This lies in the sea. Move it onto the land.");
            var spots = Array.ConvertAll(Spots, spot => middle + spot + Knee * Vector3.UnitY);
            if (walls.Find(wall => CanHide(wall) && CountBehind(wall, spots) > MostHidden) is { } roof)
                yield return (place, $"'{NameOf(roof)}' hides this from the player, who looks down from the south. Move one of them.");
            if (signs.Find(sign => CanHide(sign) && spots.Count(spot => IsUnder(sign.Transform, spot)) > MostHidden) is { } cover)
                yield return (place, $"The sign of '{NameOf(cover)}' lies over this. Move one of them.");

            bool CanHide(Component thing) => Vector3.Distance(thing.Transform.Position, middle) < Reach && !BelongTogether(thing, place) && order.Meet(thing, place);
        }

        int CountBehind(Model wall, Vector3[] spots) => !Matrix4x4.Invert(wall.Transform.LocalToWorld, out var home) ? 0
            : wall.Shape!.PlainMesh.CountHits(spots.Select(spot => Vector3.Transform(spot, home)), Vector3.TransformNormal(-camera.Forward, home), Reach);

        // A sign faces the camera and is drawn over everything.
        bool IsUnder(Transform sign, Vector3 spot)
        {
            var way = spot - sign.Position;
            return MathF.Abs(Vector3.Dot(way, camera.Right)) < SignWidth / 2 && Vector3.Dot(way, camera.Up) is > 0 and < SignHeight;
        }
    }

    private static IEnumerable<SceneObject> FindPlaces(SceneObject level) =>
        level.GetComponentsInChildren<IMat>(includeInactive: true).Where(static mat => mat is not ICarrier).Select(static mat => mat.Transform.SceneObject)
            .Concat(level.GetComponentsInChildren<ProductUnlockSpawnChest>(includeInactive: true).Select(static chest => chest.SceneObject))
            .Concat(level.GetComponentsInChildren<ResourceHole>(includeInactive: true).Select(static hole => hole.SceneObject))
            .Concat(level.GetComponentsInChildren<ResourceSpawnPoint>(includeInactive: true).Select(static shell => shell.SceneObject)).Distinct();

    /// <summary>Whether a model is an obstacle that stays, unlike a tree, or a fence that goes when its site is paid.</summary>
    private static bool IsLasting(Model model)
    {
        if (model.Shape is null || model.GetComponent<Animator>() is not null
            || model.GetComponentInParent<NavObstacle>(includeInactive: true) is null || model.GetComponentInParent<BaseResourceEmitter>(includeInactive: true) is not null)
            return false;
        for (var place = model.Transform; place is not null; place = place.Parent)
        {
            if (place.Parent?.SceneObject.GetComponent<UnlockableByResource>() is { } site && site.Object != place.SceneObject)
                return false;
        }
        return true;
    }

    /// <summary>Whether the thing and the place are parts of the same building. Its designer has seen them together, so the check need not complain.</summary>
    private static bool BelongTogether(Component thing, SceneObject place) => OwnerOf(thing.SceneObject) == OwnerOf(place);

    /// <summary>The outermost object around a thing, such as a building. The land and the level do not count.</summary>
    private static SceneObject OwnerOf(SceneObject thing)
    {
        while (thing.Transform.Parent is { } above && above.Parent is not null && above.SceneObject.GetComponent<Land>() is null)
            thing = above.SceneObject;
        return thing;
    }

    private static string NameOf(Component thing) => (thing.GetComponentInParent<BuildingFanfare>(includeInactive: true)?.SceneObject.Transform.Parent?.SceneObject ?? OwnerOf(thing.SceneObject)).Name;
}
