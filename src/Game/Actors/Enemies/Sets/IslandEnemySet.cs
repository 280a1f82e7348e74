using System.Numerics;

namespace Tidemark.Game;

/// <summary>The creatures and buildings that hold a zone of an island. Once the last of them has fallen, the zone is free.</summary>
public sealed class IslandEnemySet : Component
{
    private const float Earshot = 6.5f;                         // metres; enemies farther away from the one who raises the alarm do not hear it
    private const int MostAtOnce = 3;

    [Authored] private EntityId? _entityId;                     // if null, found on this object
    [Authored] private BaseGate? _gate;                         // the way in; without one the zone is open
    [Authored] private List<AIEnemy> _enemies = [];
    [Authored] private List<EnemyBuilding> _enemieBuildings = [];
    [Authored] private List<SceneObject> _objectsToUnlock = []; // appear when the zone is free
    [Authored] private List<SceneObject> _objectsToLock = [];   // vanish when the zone is free

    public EntityId EntityId => _entityId ??= GetComponent<EntityId>() ?? throw new InvalidOperationException($"The enemies of '{SceneObject.Path}' have no EntityId.");
    public BaseGate? Gate => _gate;
    public IReadOnlyList<EnemyBuilding> EnemyBuildings => _enemieBuildings;
    public IslandEnemySetContainer EnemySetContainer => field ??= GameSaveData.Current.GetIslandEnemySet(EntityId.Id);

    public int CountFallen(AIEnemyType[] types) => _enemies.Count(enemy => types.Contains(enemy.Type) && EnemySetContainer.WasEnemyKilled(enemy.EntityId.Id));

    /// <summary>The building or enemy to beat next. Null if the whole zone is the goal, or nothing is left to beat.</summary>
    /// <param name="present">The enemy that the hero is after already.</param>
    public Transform? FindNext(Transform? present) => _enemieBuildings.Find(IsLeft)?.Transform
        ?? (_enemieBuildings.Count == 0 && _enemies.TrueForAll(IsLeft) ? null
            : Nearest.Quarry(_enemies, present, foe => foe.IsFighting && IsLeft(foe)) ?? Nearest.Quarry(_enemies, present, IsLeft));

    public void Unlock() => EnemySetContainer.Unlocked = true;

    /// <summary>Frees the zone and marks its enemies as beaten. They vanish when the level is loaded again.</summary>
    public void Complete()
    {
        Unlock();
        foreach (var enemy in _enemies)
            OnEnemyKilled(enemy);
        foreach (var building in _enemieBuildings)
            OnBuildingKilled(building);
    }

    protected override void OnEnabled()
    {
        EnemySetContainer.SetOverallEnemiesCount(_enemies.Count + _enemieBuildings.Count);
        if (_gate is null)
            Unlock();
        if (EnemySetContainer.Unlocked)
            Open();
        else
            Hide();
        SwitchObjects(EnemySetContainer.AllEnemiesAreKilled, withEffects: false);
    }

    protected override void OnDisabled()
    {
        foreach (var enemy in _enemies)
        {
            enemy.Killed -= OnEnemyKilled;
            enemy.Alarmed -= CallNeighbours;
        }
        foreach (var building in _enemieBuildings)
            building.Killed -= OnBuildingKilled;
    }

    private bool IsLeft(IEnemy member) => !EnemySetContainer.WasEnemyKilled(member.EntityId.Id);

    private void Open()
    {
        foreach (var enemy in _enemies)
        {
            if (!TakePart(enemy))
                continue;
            enemy.Killed += OnEnemyKilled;
            enemy.Alarmed += CallNeighbours;
        }
        foreach (var building in _enemieBuildings)
        {
            if (TakePart(building))
                building.Killed += OnBuildingKilled;
        }
        _gate?.SceneObject.SetActive(false);
    }

    /// <summary>Calls enemies nearby into a fight. Only a few come, as the hero could not stand up to a whole camp.</summary>
    private void CallNeighbours(AIEnemy caller, Vector3 fight)
    {
        var fighters = 0;
        foreach (var enemy in _enemies)
            fighters += enemy.IsBusy ? 1 : 0;
        foreach (var enemy in _enemies)
        {
            if (fighters >= MostAtOnce)
                return;
            if (!enemy.IsAlive || enemy.IsBusy || Vector3.Distance(enemy.Transform.Position, caller.Transform.Position) > Earshot)
                continue;
            enemy.AddThreatPoint(fight);
            fighters++;
        }
    }

    /// <summary>Switches off a member that the hero has beaten before.</summary>
    /// <returns>Whether the member is left to beat.</returns>
    private bool TakePart(IEnemy member)
    {
        member.IslandBattleZone = true;
        if (!EnemySetContainer.WasEnemyKilled(member.EntityId.Id))
            return true;
        member.SceneObject.SetActive(false);
        return false;
    }

    /// <summary>Hides the enemies of a closed zone. Their buildings can be seen from afar, but do not count as enemies yet.</summary>
    private void Hide()
    {
        foreach (var enemy in _enemies)
            enemy.SceneObject.SetActive(false);
        foreach (var building in _enemieBuildings)
            building.GetComponent<Enemy>()?.Enabled = false;
    }

    private void OnEnemyKilled(AIEnemy enemy) => Note(enemy);
    private void OnBuildingKilled(EnemyBuilding building) => Note(building);

    private void Note(IEnemy member)
    {
        EnemySetContainer.SetEnemyKilled(member.EntityId.Id);
        if (!EnemySetContainer.AllEnemiesAreKilled)
            return;
        SwitchObjects(true, withEffects: true);
        World.Find<Ground>()?.NoteChange();
    }

    private void SwitchObjects(bool isFree, bool withEffects)
    {
        foreach (var thing in _objectsToUnlock)
            Switch(thing, isFree, withEffects);
        foreach (var thing in _objectsToLock)
            Switch(thing, !isFree, withEffects);
    }

    // A building site that is paid decides itself what to show.
    private static void Switch(SceneObject thing, bool isOn, bool withEffects)
    {
        if (thing.GetComponent<LimitedResourceReceiver>() is { IsFull: true })
            return;
        thing.SetActive(isOn);
        if (withEffects)
            CustomVfx.Create(CustomVfxType.FxFirePoof, thing.Transform.Position);
    }
}
