using System.Numerics;

namespace Tidemark.Game;

/// <summary>Puts the player ashore at the beach that his boat touches.</summary>
public sealed class BoatExitTrigger : BehaviourTrigger<Sand>
{
    [Authored(IsMain = true)] private PlayerBoat _boat = null!;

    private readonly List<Sand> _awailableSand = [];            // the beaches that the boat touches now

    public bool HasSandToExit => _awailableSand.Count > 0;

    /// <summary>The beach whose landing place is nearest.</summary>
    public Sand? GetNearestSand()
    {
        var here = Transform.Position;
        return _awailableSand.MinBy(sand => Vector3.DistanceSquared(sand.GetExit(here), here));
    }

    /// <summary>Lets the player go ashore, if there is a beach.</summary>
    public void Exit()
    {
        if (GameSurroundings.Current.IsIntroScene || !HasSandToExit)
            return;
        AdsService.ShowInterstitial("ad_interstitial_boat_out", () =>
        {
            if (this.IsAlive() && HasSandToExit)
                _boat.Exit(GetNearestSand);
        });
    }

    // A boat that is switched off touches no beach. If the list kept one, the player could later go ashore from the open sea.
    protected override void OnDisabled()
    {
        base.OnDisabled();
        _awailableSand.Clear();
    }

    protected override void OnBeginInteraction(Sand target)
    {
        _awailableSand.Add(target);
        Exit();
    }

    protected override void OnEndInteraction(Sand target)
    {
        _awailableSand.Remove(target);
        if (!HasSandToExit)
            _boat.StopExit();
    }
}
