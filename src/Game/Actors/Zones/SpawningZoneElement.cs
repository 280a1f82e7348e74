namespace Tidemark.Game;

/// <summary>
/// One of several places in a zone. When it is the place's turn, creatures come from it. They stay when the next place has its turn.
/// </summary>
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
