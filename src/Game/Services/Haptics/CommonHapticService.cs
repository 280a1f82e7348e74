namespace Tidemark.Game;

/// <summary>Sends each shake to the device, in a form that the device knows.</summary>
public sealed class CommonHapticService : IHapticService
{
    private readonly List<(Sequence Pulses, string? Tag)> _repeated = [];
    private bool _isEnabled;
    private IHapticServiceModule? _module;
    private IHapticServiceEmphasisModule? _emphasisModule;

    public bool IsEnabled
    {
        get => _isEnabled;
        set
        {
            _isEnabled = value;
            if (_module is not null)
                _module.IsEnabled = value;
            if (value)
                return;
            _emphasisModule?.StopContinuousFeedback();
            StopMultipleFeedback(null);
        }
    }

    public bool IsSupported => _module is not null;
    public bool IsEmphasisSupported => _emphasisModule is { IsEmphasisSupported: true };

    /// <summary>Connects the service with the device.</summary>
    public void Run()
    {
        _module = AppHost.ServiceContainer.GetService<IHapticServiceModule>();
        if (_module is null)
            return;
        _module.IsEnabled = _isEnabled;
        _emphasisModule = AppHost.ServiceContainer.GetService<IHapticServiceEmphasisModule>();
    }

    public void DoFeedback(HapticFeedbackType type)
    {
        if (_isEnabled && Translate(type) is var known and not HapticFeedbackType.None)
            _module?.DoFeedback(known);
    }

    public void DoMultipleFeedback(HapticMultipleFeedbackOptions options)
    {
        if (!_isEnabled || _module is null || options.FeedbackType == HapticFeedbackType.None || options.Count == 0 || options.Interval <= 0)
            return;
        var pulses = World.Current.Tweens.Sequence().AppendCallback(() => DoFeedback(options.FeedbackType)).AppendInterval(options.Interval);
        _repeated.Add((pulses, options.Tag));
        pulses.SetLoops(options.Count).OnCompleted(() => _repeated.RemoveAll(entry => entry.Pulses == pulses));
    }

    public void StopMultipleFeedback(string? tag)
    {
        for (var i = _repeated.Count - 1; i >= 0; i--)
        {
            if (!string.IsNullOrEmpty(tag) && _repeated[i].Tag != tag)
                continue;
            _repeated[i].Pulses.Kill();
            _repeated.RemoveAt(i);
        }
    }

    public void DoCustomFeedback(HapticEmphasisOptions options, HapticFeedbackType fallback)
    {
        if (!_isEnabled)
            return;
        if (IsEmphasisSupported)
            _emphasisModule!.DoCustomFeedback(options);
        else
            DoFeedback(fallback);
    }

    public void StartContinuousFeedback(HapticEmphasisContinuousOptions options)
    {
        if (_isEnabled && IsEmphasisSupported)
            _emphasisModule!.StartContinuousFeedback(options);
    }

    public void UpdateContinuousFeedback(HapticEmphasisOptions options)
    {
        if (_isEnabled && IsEmphasisSupported)
            _emphasisModule!.UpdateContinuousFeedback(options);
    }

    public void StopContinuousFeedback()
    {
        if (_isEnabled && IsEmphasisSupported)
            _emphasisModule!.StopContinuousFeedback();
    }

    /// <summary>The nearest kind of shake that a simple device knows.</summary>
    private HapticFeedbackType Translate(HapticFeedbackType type) => type switch
    {
        _ when IsEmphasisSupported => type,
        HapticFeedbackType.SoftNoneImpact => HapticFeedbackType.None,
        HapticFeedbackType.RigidImpact => HapticFeedbackType.MediumImpact,
        HapticFeedbackType.SoftLightImpact => HapticFeedbackType.LightImpact,
        _ => type,
    };
}
