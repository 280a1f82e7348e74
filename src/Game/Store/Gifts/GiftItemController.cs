namespace Tidemark.Game;

/// <summary>Shows the gift itself, which gets its colours from below.</summary>
public sealed class GiftItemController : BaseGiftController
{
    [Authored] private Image _filled = null!;

    public override bool IsProgressViewEmbedded => false;

    public override void SetGift(GiftType type) => Progress = 0;
    public override void OpenGiftBoxWithAnimation(Action callback) => callback();
    protected override void OnProgressChanged(float progress) => _filled.Amount = progress;
    protected override void ShowCompleteFx() => _filled.Transform.DOBounceSimple(1.4f, 0.3f).SetTarget(this).SetUnscaled();
}
