namespace Tidemark.Game;

/// <summary>A gift in a box, which can be opened when it is full.</summary>
public sealed class GiftBoxController : BaseGiftController
{
    private const float MostSize = 1.6f;
    private const float OpeningSize = 1.5f;
    private const float OpeningTime = 0.2f;             // seconds
    private const float FadeTime = 0.2f;                // seconds

    [Authored] private GiftBox _giftBox = null!;
    [Authored] private Transform _giftHolder = null!;           // holds what was in the box
    [Authored] private Vfx? _openGiftBoxVfx;
    [Authored] private Confetti? _confetti;

    private SceneObject? _gift;
    private string _giftTitle = "";

    public override bool IsProgressViewEmbedded => true;

    protected override float OverlayIntensity { get => _giftBox.OverlayIntensity; set => _giftBox.OverlayIntensity = value; }

    public override void SetGift(GiftType type)
    {
        _giftBox.SceneObject.SetActive(true);
        _giftHolder.SceneObject.SetActive(false);
        World.Destroy(_gift);
        _giftTitle = GiftUtils.GetGiftAssetData(type).Title;
        var path = GiftUtils.GetGiftResourcePath(type, GiftViewType.GiftBox);
        if (Resources.Find<SceneObject>(path) is { } template)
            _gift = World.Instantiate(template, _giftHolder);
        else
            Log.Warning($"Cannot load a Gift prefab from resources at path '{path}'.");
    }

    public override void OpenGiftBoxWithAnimation(Action callback)
    {
        _giftBox.Transform.ScaleTo(OpeningSize, OpeningTime).SetDelay(OpeningTime).SetEase(Ease.OutSine).SetTarget(this).SetUnscaled();
        _giftBox.PlayOpen(isJumping: true, () => _openGiftBoxVfx?.Play(), () => Reveal(callback));
    }

    protected override void OnProgressChanged(float progress) => _giftBox.Progress = progress;

    protected override void ShowCompleteFx()
    {
        ShowGiftTitle(_giftTitle);
        if (ProgressView is { } percent)
            percent.FadeTo(0, FadeTime).SetTarget(this).SetUnscaled();
        _giftBox.SetFilled();
        ShowGiftBlinkFx(BlinkTime);
        Bounce(_giftBox.Transform, MostSize, _giftBox.PlayIdle);
    }

    private void Reveal(Action callback)
    {
        _giftBox.SceneObject.SetActive(false);
        _giftHolder.SceneObject.SetActive(true);
        Turn(_giftHolder);
        _confetti?.Show();
        FeedbacksLibrary.Instance?.GiftProgressComplete.Play();
        callback();
    }
}
