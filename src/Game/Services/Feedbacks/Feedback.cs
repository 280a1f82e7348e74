namespace Tidemark.Game;

/// <summary>The answer of the game to an event: a sound and a shake of the device.</summary>
public sealed class Feedback
{
    [Authored(IsMain = true)] private AudioClip? _sfx;
    [Authored] private DuckType _duckType;
    [Authored] private HapticEmphasisOptions _customImpact;
    [Authored] private HapticFeedbackType _hapticFallback;
    [Authored] private float _baseDelay;                    // seconds between sound and shake
    [Authored] private bool _delayCollectionFeedback;

    /// <summary>Not used: <see cref="Play"/> takes one of the fixed kinds of shakes, which every device knows.</summary>
    public HapticEmphasisOptions CustomImpact => _customImpact;

    /// <param name="source">Where in the level the sound is heard; null for everywhere.</param>
    public void Play(AudioSource? source = null, bool playHaptics = true)
    {
        if (source is not null)
            source.PlayOnce(_sfx);
        else
            SoundFennelger.Instance?.PlaySfx(_sfx, _duckType);
        if (playHaptics && !IsHeldOff())
            Shake();
    }

    /// <summary>Whether this shake is left out. Soon after a strong shake, many small ones would blur it.</summary>
    private bool IsHeldOff()
    {
        var pace = FeedbackPace.Current;
        var now = World.Current.Clock.UnscaledTime;
        if (_delayCollectionFeedback)
        {
            pace.LastEmission = now;
            return false;
        }
        return FeedbacksLibrary.Instance is { } library && library.BaseResourceFeedback == this && now < pace.LastEmission + library.CollectionNegateTime;
    }

    private void Shake()
    {
        if (_hapticFallback == HapticFeedbackType.None)
            return;
        var pace = FeedbackPace.Current;
        var delay = pace.ForceGlobalDelay ? pace.GlobalDelay : _baseDelay;
        if (delay > 0)
            SoundFennelger.Instance?.Delayed(DoFeedback, delay);
        else
            DoFeedback();
    }

    private void DoFeedback() => ServiceNullableSingleton<IHapticService>.Instance?.DoFeedback(_hapticFallback);
}
