namespace Tidemark.Game;

/// <summary>Notes in the save how much was left of a tree or rock in a cave when the hero was beaten there.</summary>
public sealed class CaveResourceEmitter : MultiInstanceBehaviour<CaveResourceEmitter>
{
    [Authored] private EntityId _entityId = null!;
    [Authored] private ResourceEmitter _resourceEmitter = null!;

    public string CaveName => SceneObject.Scene?.Name ?? "";
    public string Id => _entityId.Id;

    private IslandCaveStateContainer State => GameSaveData.Current.GetIslandCaveStateContainer(CaveName);

    public static void StoreStateAll()
    {
        foreach (var emitter in GetInstances())
            emitter.StoreState();
    }

    public static void RestoreStateAll()
    {
        foreach (var emitter in GetInstances())
            emitter.RestoreState();
    }

    public void StoreState() => State.SetEntityHealthCondition(Id, _resourceEmitter.Health);

    public void RestoreState()
    {
        if (State.GetEntityHealthCondition(Id, out var health))
            _resourceEmitter.Health = health;
        State.ClearEntityHealthCondition(Id);
    }
}
