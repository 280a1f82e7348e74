using System.Numerics;

namespace Tidemark.Game;

// How an empty tree, rock or crop grows back.
public abstract partial class BaseResourceEmitter
{
    private const float RestTime = 0.2f;            // seconds, like all times here
    private const float ShrinkTime = 0.3f;
    private const float GrowTime = 1.5f;
    private const float MostPatience = 120;         // longest time to grow back if a mission asks for the goods

    private const float FreeGround = 3;             // metres; a thicket so near to the hero does not grow back yet, as it would shut him in

    private Routine? _reviveRoutine;

    private static GameSaveData Save => GameSaveData.Current;
    private static DateTime Now => World.Current.Clock.UtcNow;

    /// <summary>About how many seconds it takes until the emitter can be struck; endless if it does not grow back by itself.</summary>
    public float TimeLeft => _health > 0 ? 0 : IsReviving ? (MustWait(out var left) ? left : 0) + GrowTime : float.PositiveInfinity;

    /// <summary>Gives the emitter the health that the save has for it, or makes it whole again.</summary>
    /// <returns>Whether it can be struck.</returns>
    public bool Revive()
    {
        _reviveTimer?.HideTimer();
        _objectToShowIfCollected?.SetActive(false);
        // A crop that the player has paid for stays empty after the harvest, until he pays again.
        var isKept = Save.GetEmitterHealth(StaticObjectId, out var saved) && (saved > 0 || _resourceReceiver is not null);
        _health = isKept ? saved : InitialHealth;
        UpdateView();
        // A half felled tree has lost its lowest pieces. The rest is moved down, or it would hang in the air.
        if (_health > 0)
            _partsMotionRoot?.LocalPosition = -Vector3.UnitY * _sinkDepth * MathF.Ceiling((InitialHealth - _health) / PartHealth);
        _obstacle?.Enabled = _health > 0;
        return _health > 0;
    }

    /// <summary>Ends the growing, so that the emitter can be struck again.</summary>
    public void Ready()
    {
        StopReviving();
        _busy = false;
        ScaleRoot(1);
        Save.RemoveEmitterTimingTrack(StaticObjectId);
    }

    /// <summary>Lets the emitter shrink away and grow back later.</summary>
    /// <param name="collector">The collector who has emptied it, if he was there.</param>
    public void StartRevive(ResourceCollector? collector)
    {
        if (IsReviving || _health >= InitialHealth)
            return;
        Save.RemoveEmitterHealth(StaticObjectId);
        _reviveRoutine = StartRoutine(ReviveRoutine(collector));
    }

    /// <summary>Lets a whole emitter grow up from nothing before the player's eyes.</summary>
    public void GrowUp()
    {
        if (IsReviving || _health <= 0)
            return;
        ScaleRoot(0);
        _reviveRoutine = StartRoutine(GrowRoutine());
    }

    /// <summary>Called when the wait is over and the emitter grows up again.</summary>
    protected virtual void Revived(ResourceCollector? collector) { }

    /// <summary>Scales what is seen, at once or over time.</summary>
    /// <param name="callback">Called at the end of a scaling over time.</param>
    protected virtual void ScaleRoot(float value, float time = 0, Ease ease = Ease.Linear, Action? callback = null)
    {
        if (_scaleRoot is null)
            callback?.Invoke();
        else if (time <= 0)
            _scaleRoot.LocalScale = new Vector3(value);
        else
            _scaleRoot.ScaleTo(value, time).SetEase(ease).SetId(this).OnCompleted(() => callback?.Invoke());
    }

    private void ReviveOnEnable()
    {
        if (DontRevive)
        {
            if (Save.TryGetDontReviveStatus(Levelname, StaticObjectId))
                BreakResource();
            else if (Revive())
                Ready();
            return;
        }
        if (_resourceReceiver is { JustPurchased: true } && GrowsWhenPurchased)
            Save.SetEmitterReviveTime(StaticObjectId, Now.AddSeconds(GetFirstGrowTime()));

        if (MustWait(out _))
        {
            BreakResource();
            StartRevive(null);
            return;
        }
        // The emitter was due to grow back while the player was away.
        if (Save.IsEmitterGrowingBack(StaticObjectId))
            Save.RemoveEmitterHealth(StaticObjectId);
        if (Revive())
            Ready();
    }

    private bool MustWait(out float seconds)
    {
        var longest = Math.Max(ResourceEmitterSettings.ReviveTime, GameSettings.Instance.FirstGrowTime);
        if (!Save.TryGetTimeLeftOfResourceEmitter(StaticObjectId, longest, out seconds))
            return false;
        return seconds <= MostPatience || !Needs.Of(ResourceEmitterSettings.ResourceType).IsAskedFor || Save.TryGetTimeLeftOfResourceEmitter(StaticObjectId, MostPatience, out seconds);
    }

    /// <summary>Whether a thicket must not grow back yet, as it would shut the hero in.</summary>
    private bool WouldCloseIn() => _obstacle is { IsThicket: true } && Doings.Current.Hero is { } hero
        && GetWay(hero.ResourceCollector).LengthSquared() < FreeGround * FreeGround && !Needs.Of(ResourceEmitterSettings.ResourceType).IsUseful;

    private float GetFirstGrowTime() =>
        !_fullGrowOnPurchase && GameSettings.Instance.FirstGrowTime is var time and > 0 ? time : ResourceEmitterSettings.ReviveTime;

    /// <summary>Saves that the emitter is empty, and for how long. Otherwise it would be whole when the player comes back.</summary>
    private void NoteRegrowth()
    {
        if (_disableSelfRevive || ResourceEmitterSettings.ReviveTime is not (var time and >= 0))
            return;
        if (DontRevive)
            Save.SetZoneDontReviveResourceStatus(Levelname, StaticObjectId);
        else
            Save.SetEmitterReviveTime(StaticObjectId, Now.AddSeconds(time));
    }

    private void ReviveInGame(ResourceCollector collector)
    {
        if (!DontRevive)
            StartRevive(collector);
    }

    /// <summary>Shows the emitter empty.</summary>
    private void BreakResource()
    {
        StopReviving();
        _health = 0;
        UpdateView();
        _obstacle?.Enabled = false;
    }

    private IEnumerator<Wait> ReviveRoutine(ResourceCollector? collector)
    {
        yield return Wait.Seconds(RestTime);
        ScaleRoot(0, ShrinkTime, Ease.InExpo);
        _reviveTimer?.ShowTimer();
        while (MustWait(out var left))
        {
            _reviveTimer?.Progress = 1 - Math.Clamp(left / ResourceEmitterSettings.ReviveTime, 0, 1);
            yield return Wait.Frame;
        }
        while (WouldCloseIn())
            yield return Wait.Frame;
        Revive();
        Revived(collector);
        yield return Wait.For(GrowRoutine());
    }

    private IEnumerator<Wait> GrowRoutine()
    {
        var isGrown = false;
        ScaleRoot(1, GrowTime, Ease.OutExpo, () =>
        {
            isGrown = true;
            Ready();
        });
        // Until this routine ends, the emitter takes no blow.
        while (!isGrown)
            yield return Wait.Frame;
    }

    private void StopReviving()
    {
        var routine = _reviveRoutine;
        _reviveRoutine = null;
        StopRoutine(routine);
    }
}
