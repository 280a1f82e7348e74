namespace Tidemark.Game;

/// <summary>How the game answers something that happens: a sound and a shake.</summary>
public sealed class Feedback
{
    [Authored(IsMain = true)] private AudioClip? _sfx;
    [Authored] private DuckType _duckType;
    [Authored] private HapticEmphasisOptions _customImpact;
    [Authored] private HapticFeedbackType _hapticFallback;
    [Authored] private float _baseDelay;                    // seconds between sound and shake
    [Authored] private bool _delayCollectionFeedback;

    /// <summary>For devices that can do more than the fixed kinds.</summary>
    public HapticEmphasisOptions CustomImpact => _customImpact;

    /// <param name="source">Plays the sound at its own place; the sound manager does without one.</param>
    public void Play(AudioSource? source = null, bool playHaptics = true)
    {
        if (source is not null)
            source.PlayOnce(_sfx);
        else
            SoundFennelger.Instance?.PlaySfx(_sfx, _duckType);
        if (playHaptics && !IsHeldOff())
            Shake();
    }

    /// <summary>A strong answer keeps the many small ones of flying goods from blurring it for a while.</summary>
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
