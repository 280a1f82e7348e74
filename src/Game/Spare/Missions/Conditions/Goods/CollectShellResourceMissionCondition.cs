namespace Tidemark.Game;

/// <summary>Asks for shells, and leads the player to those on the beach.</summary>
public sealed class CollectShellResourceMissionCondition : CollectResourceMissionCondition
{
    public override Transform? GetCameraFocus(Transform? defaultTarget) =>
        defaultTarget ?? Nearest.Of(IslandMissionsSet.Instance?.Shells, static shell => shell.Active && shell.SceneObject.IsActiveInHierarchy)?.Transform;
}
