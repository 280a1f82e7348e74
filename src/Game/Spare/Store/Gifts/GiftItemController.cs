using System.Numerics;

namespace Tidemark.Game;

/// <summary>A gift without a box. Its colours rise from below as it fills up.</summary>
public sealed class GiftItemController : BaseGiftController
{
    private const float MostSize = 1.4f;

    [Authored] private UI3DGiftView _defaultGift = null!;       // shown for a gift without a look of its own
    [Authored] private Confetti? _confetti;

    private UI3DGiftView? _gift;
    private string _giftTitle = "";

    public override bool IsProgressViewEmbedded => false;

    protected override float OverlayIntensity { get => _gift?.OverlayIntensity ?? 0; set => _gift?.OverlayIntensity = value; }

    public override void SetGift(GiftType type)
    {
        var path = GiftUtils.GetGiftResourcePath(type, GiftViewType.GiftItem);
        var template = Resources.Find<UI3DGiftView>(path);
        if (template is null)
            Log.Warning($"Cannot load a Gift prefab from resources at path '{path}'.");
        SetGift(template, GiftUtils.GetGiftAssetData(type).Title);
    }

    /// <param name="template">The look; null for the default.</param>
    public void SetGift(UI3DGiftView? template, string title)
    {
        if (_gift.IsAlive())
            World.Destroy(_gift.SceneObject);
        _giftTitle = title;
        _gift = World.Instantiate(template ?? _defaultGift, Transform);
        _gift.Transform.LocalScale = Vector3.One;
        (_gift.Box.Anchor, _gift.Box.Size, _gift.Box.Position) = (Anchor.Stretch, Vector2.Zero, Vector2.Zero);
        _gift.Progress = Progress;
    }

    public override void OpenGiftBoxWithAnimation(Action callback) => callback();

    protected override void OnStarted()
    {
        if (_gift is null)
            SetGift(null, "");
    }

    protected override void OnProgressChanged(float progress) => _gift?.Progress = progress;

    protected override void ShowCompleteFx()
    {
        var gift = _gift!;
        ShowGiftTitle(_giftTitle);
        gift.TopBound = gift.Progress = 1;
        ShowGiftBlinkFx(BlinkTime);
        _confetti?.Show();
        Bounce(gift.Transform, MostSize, () => Turn(gift.GiftObjectTransform));
        FeedbacksLibrary.Instance?.GiftProgressComplete.Play();
    }
}
