namespace Tidemark.Game;

/// <summary>Shows one picture over the whole screen.</summary>
public class DefaultAppSplash : LoomAppSplash
{
    [Authored] private Image _image = null!;
    [Authored] private KeepAspect? _aspectRatioFitter;
    [Authored] private Sprite? _sprite;

    public override void Show(LoomAppSplashConfig config)
    {
        _sprite = config.Sprite ?? _sprite;
        UpdateView();
        ApplyCameraSettings();
    }

    private void UpdateView()
    {
        (_image.Sprite, _image.IsTarget, _image.KeepsAspect) = (_sprite, true, false);
        _image.Enabled = _sprite is not null;
        // Sprites are square, so the picture is square too.
        if (_sprite is not null)
            _aspectRatioFitter?.Ratio = 1;
    }
}
