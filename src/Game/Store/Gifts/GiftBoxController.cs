namespace Tidemark.Game;

/// <summary>Shows the box in which the gift is, with the progress on it.</summary>
public sealed class GiftBoxController : BaseGiftController
{
    private const float OpeningTime = 0.2f;

    [Authored] private Image _box = null!;
    [Authored] private SceneObject _giftHolder = null!;         // what was in it

    public override bool IsProgressViewEmbedded => true;

    public override void SetGift(GiftType type)
    {
        _box.SceneObject.SetActive(true);
        _giftHolder.SetActive(false);
        Progress = 0;
    }

    public override void OpenGiftBoxWithAnimation(Action callback)
    {
        var opening = World.Tweens.Sequence().AppendInterval(OpeningTime).Append(_box.Transform.ScaleTo(1.5f, OpeningTime).SetEase(Ease.OutSine));
        opening.AppendCallback(() =>
        {
            _box.SceneObject.SetActive(false);
            _giftHolder.SetActive(true);
            FeedbacksLibrary.Instance?.GiftProgressComplete.Play();
            callback();
        }).SetTarget(this).SetUnscaled();
    }

    protected override void OnProgressChanged(float progress) { }
    protected override void ShowCompleteFx() => _box.Transform.DOBounceSimple(1.3f, 0.3f).SetTarget(this).SetUnscaled();
}
