namespace Tidemark.Game;

/// <summary>A place with an offer that goes away once it was taken, and is back after a while.</summary>
public abstract class PassingOfferPoint : OfferPoint
{
    private const float ShowTime = 0.2f;                // seconds
    private const float LookPeriod = 0.5f;              // seconds between two checks whether the offer is back, at most

    [Authored] private Transform _viewBase = null!;
    [Authored] private Collider _collider = null!;
    [Authored] private SceneObject? _navMeshObstacle;

    private Routine? _return;

    /// <summary>Seconds until the offer is back. They also pass while the game is closed.</summary>
    public abstract float TimeToShow { get; }

    /// <summary>Whether the offer is there now.</summary>
    protected bool IsHere { get; private set; }

    protected Transform ViewBase => _viewBase;

    /// <summary>With false, the offer goes away and comes back after <see cref="TimeToShow"/>.</summary>
    public void ShowTrader(bool isHere = true)
    {
        Appear(isHere && ZephkitApp.purchasesEnabled);
        if (!isHere)
            _return ??= StartRoutine(Return());
    }

    public void HideTrader() => ShowTrader(false);

    /// <summary>Lets the offer appear or go away. Only <see cref="ShowTrader"/> plans its return.</summary>
    protected virtual void Appear(bool isHere)
    {
        IsHere = isHere;
        World.Tweens.Kill(_viewBase);
        _viewBase.ScaleTo(isHere ? 1 : 0, ShowTime).SetEase(isHere ? Ease.OutCubic : Ease.InCubic).SetId(_viewBase);
        _navMeshObstacle?.SetActive(isHere);
        // Switching the collider off does not count as leaving, so the button is hidden here.
        _collider.Enabled = isHere;
        if (!isHere)
            HideButton();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        World.Tweens.Kill(_viewBase);
        _return?.Stop();
        _return = null;
    }

    private IEnumerator<Wait> Return()
    {
        yield return Wait.Frame;
        while (TimeToShow is var left and > 0)
            yield return Wait.UnscaledSeconds(MathF.Min(left, LookPeriod));
        _return = null;
        ShowTrader();
    }
}
