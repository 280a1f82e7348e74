using System.Numerics;

namespace Tidemark.Game;

/// <summary>The icon of a resource and a number beside it.</summary>
public class ResourceIndicator : TypedFactoryProduct<ResourceIndicatorType>
{
    private const float BounceScale = 1.3f;
    private const float BounceTime = 0.2f;

    [Authored] private ResourceType _resourceType = ResourceType.None;
    [Authored] private Image _icon = null!;
    [Authored] private Text _counter = null!;

    private Sequence? _sequence;
    private int _resourceCount;

    /// <summary>Writes large numbers short.</summary>
    public static AANotationNumberFormatter Formatter => AANotationNumberFormatter.Default;

    public Text Counter => _counter;

    public ResourceType ResourceType
    {
        get => _resourceType;
        set
        {
            _resourceType = value;
            if (value != ResourceType.None)
                _icon.Sprite = GameSettings.Instance.GetResourceIcon(value);
        }
    }

    public int Count
    {
        get => _resourceCount;
        set
        {
            if (value != _resourceCount)
                Bounce();
            _resourceCount = value;
            _counter.Value = GetCounterText();
            CountWasChanged();
        }
    }

    public virtual string GetCounterText() => Formatter.FormatNumber(_resourceCount);

    public void Bounce()
    {
        if (_sequence is { IsRunning: true })
            return;
        Transform.LocalScale = new Vector3(BounceScale);
        _sequence = World.Tweens.Sequence().Append(Transform.ScaleTo(1, BounceTime).SetEase(Ease.OutQuint));
        _sequence.SetId(this).SetUnscaled();
    }

    protected override void OnEnabled() => Transform.LocalScale = Vector3.One;

    protected override void OnDisabled()
    {
        World.Tweens.Kill(this);
        Transform.LocalScale = Vector3.One;
    }

    /// <summary>Called when the number is set, even to the same value.</summary>
    protected virtual void CountWasChanged() { }
}
