namespace Tidemark.Game;

/// <summary>The picture of a product, which comes out of the shade as its site is paid.</summary>
public sealed class ProductUnlockProgress : BaseProductUnlockProgress
{
    [Authored] private Image _icon = null!;
    [Authored] private Image _shade = null!;                // lies over the part of the icon that is not paid yet
    [Authored] private KeepAspect? _fitter;

    public static ProductUnlockProgress Create(LimitedResourceReceiverBase receiver)
    {
        var progress = ProductUnlockProgressFactory.Instance.Create(receiver.Canvas.Transform);
        progress.Initialize(receiver);
        return progress;
    }

    public override void Initialize(LimitedResourceReceiverBase receiver)
    {
        base.Initialize(receiver);
        SetSprite(GameSettings.Instance.GetProductIcon(ProductId));
    }

    public void SetSprite(Sprite? sprite)
    {
        _icon.Sprite = sprite;
        // All pictures are square.
        if (sprite is not null)
            _fitter?.Ratio = 1;
    }

    public override void SetValue(float value) => _shade.Amount = 1 - Math.Clamp(value, 0, 1);
}
