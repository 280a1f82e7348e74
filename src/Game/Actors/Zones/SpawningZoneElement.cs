namespace Tidemark.Game;

/// <summary>A place in a zone where creatures appear. <see cref="IslandDropManager{T}"/> decides when.</summary>
public abstract class SpawningZoneElement<T> : ZoneElement<T> where T : SpawningZoneElement<T>
{
    private bool _active;

    public override bool Active
    {
        get => _active;
        set
        {
            if (_active == value)
                return;
            _active = value;
            if (value)
                StartRoutine(SpawnOnLand());
        }
    }

    protected abstract void Spawn();

    private IEnumerator<Wait> SpawnOnLand()
    {
        while (CellUnlockVfx.IsUnderway(Transform.Position))
            yield return Wait.Frame;
        Spawn();
    }
}
