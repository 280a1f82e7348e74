namespace Tidemark.Game;

/// <summary>A tree that gives much. The clock over its stump counts down to the next big tree.</summary>
public sealed class BigTree : EmitterZoneElement<BigTree, ResourceEmitter>
{
    private const float LeavingTime = 1;            // seconds until the last splinters have flown

    [Authored] private SceneObject _stump = null!;
    [Authored] private ResourceReviveTimer _reviveTimer = null!;

    public override bool Active
    {
        get => base.Active;
        set
        {
            var growsBack = value && !Active && _stump.IsActive;
            base.Active = value;
            if (growsBack)
                Emitter.GrowUp();
            if (value)
                return;
            _stump.SetActive(IsNextAwaited);
            if (IsNextAwaited)
                _reviveTimer.ShowTimer();
            else
                _reviveTimer.HideTimer();
        }
    }

    private static IslandZoneUpdateContainer Record => GameSaveData.Current.BigTreeUpdate;

    /// <summary>Whether the zone has had no big tree since this one was felled.</summary>
    private bool IsNextAwaited => Zone is { } zone && Record.GetClearedElement(zone.Id) == Id;

    protected override void OnUpdate()
    {
        if (!Active && _stump.IsActive)
            _reviveTimer.Progress = 1 - Record.TimeToUpdate(GameSettings.Instance.BigTreeRespawnTime) / GameSettings.Instance.BigTreeRespawnTime;
    }

    protected override void OnCollected(BaseResourceEmitter emitter)
    {
        UseUp(Record);
        if (Zone is not null)
            this.Delayed(Leave, LeavingTime);
    }

    private void Leave()
    {
        // The next tree may have grown meanwhile.
        if (IsNextAwaited)
            Active = false;
    }
}
