namespace Tidemark.Game;

/// <summary>A tree that gives much and then is gone; another one grows elsewhere in the zone.</summary>
public sealed class BigTree : EmitterZoneElement<BigTree, ResourceEmitter>
{
    private const float LeavingTime = 1;            // seconds in which its splinters fly

    protected override void OnCollected(BaseResourceEmitter emitter)
    {
        UseUp(GameSaveData.Current.BigTreeUpdate);
        if (Zone is not null)
            this.Delayed(() => Active = false, LeavingTime);
    }
}
