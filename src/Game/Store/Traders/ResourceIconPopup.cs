using System.Numerics;

namespace Tidemark.Game;

/// <summary>A picture of goods, which rises from a button of the HUD and fades.</summary>
public sealed class ResourceIconPopup : FactoryProduct
{
    [Authored] private Image _image = null!;
    [Authored] private float _distance = 200;           // units of the UI
    [Authored] private float _moveTime = 1.5f;          // seconds
    [Authored] private float _fadeTime = 0.25f;         // seconds

    /// <param name="position">Where the picture begins to rise.</param>
    public static ResourceIconPopup Create(ResourceType type, Vector3 position)
    {
        var popup = (ResourceIconPopup)ResourceIconPopupFactory.Instance.Create();
        popup.Rise(type, position);
        return popup;
    }

    protected override void OnDisabled() => World.Tweens.Kill(this);

    private void Rise(ResourceType type, Vector3 position)
    {
        _image.Sprite = GameSettings.Instance.GetResourceIcon(type);
        _image.Color = _image.Color.WithAlpha(0);
        Transform.Position = position;
        var top = Transform.LocalPosition + _distance * Vector3.UnitY;
        World.Tweens.Sequence()
            .Append(Transform.LocalMoveTo(top, _moveTime)).Join(_image.FadeTo(1, _fadeTime))
            .Append(_image.FadeTo(0, _fadeTime))
            .AppendCallback(Destroy).SetId(this);
    }
}
