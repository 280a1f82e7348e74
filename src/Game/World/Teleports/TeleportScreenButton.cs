namespace Tidemark.Game;

/// <summary>A stone on the map of the level.</summary>
public sealed class TeleportScreenButton : Component
{
    private const float GlowTime = 0.6f;                        // seconds from the smallest to the largest glow, and as many back

    [Authored] private LoomButton _button = null!;
    [Authored] private Image _icon = null!;
    [Authored] private Sprite _currentIcon = null!;
    [Authored] private Sprite _targetIcon = null!;
    [Authored(Names = typeof(TeleportNames))] private string _teleportId = "";
    [Authored] private SceneObject? _glow;                      // around the stones that the player can choose

    private Action<string>? _onSelected;

    /// <param name="current">The stone at which the player stands.</param>
    public void Initialize(string current, Action<string> onSelected)
    {
        var isHere = _teleportId == current;
        SceneObject.SetActive(Teleport.IsActive(_teleportId));
        _icon.Sprite = isHere ? _currentIcon : _targetIcon;
        _glow?.SetActive(!isHere);
        _onSelected = onSelected;
    }

    public void OnPressed() => _onSelected?.Invoke(_teleportId);

    protected override void OnCreated() => _button.OnClick += OnPressed;

    protected override void OnEnabled()
    {
        if (_glow is null)
            return;
        _glow.Transform.LocalScale = new System.Numerics.Vector3(0.9f);
        World.Tweens.Sequence()
            .Append(_glow.Transform.ScaleTo(1.1f, GlowTime).SetEase(Ease.InOutSine))
            .Append(_glow.Transform.ScaleTo(0.9f, GlowTime).SetEase(Ease.InOutSine))
            .SetLoops(-1).SetUnscaled().SetId(this);
    }

    protected override void OnDisabled() => World.Tweens.Kill(this);
}
