using System.Numerics;

namespace Tidemark.Game;

/// <summary>A small window over the running level, which a <see cref="HoveringOfferButton"/> opens.</summary>
public abstract class HoveringPopup : FactoryProduct
{
    private const float ShowTime = 0.3f;            // seconds
    private const float HideTime = 0.2f;
    private const float FadeTime = 0.5f;            // of a popup that makes way for a fight: long enough for the player to notice that it goes

    [Authored] private Group _canvasGroup = null!;

    private readonly AirPlace _air = new(AirRank.Window);

    private bool _isHiding;
    private bool _isInFight;

    /// <summary>Raised when the popup has shrunk away, whatever closed it.</summary>
    public event Action<HoveringPopup>? PopupClosed;

    /// <summary>Whether the player can still use the popup.</summary>
    public bool IsOpen => !_isHiding && IsActiveAndEnabled;

    /// <summary>Whether the popup makes way for a fight. What the player chooses in it counts until it has faded away.</summary>
    public bool IsGivingWay { get; private set; }

    protected Group Group => _canvasGroup;

    private static bool IsFighting => Eye.IsOn(Attention.Fight);

    /// <summary>The part of the popup that is seen.</summary>
    protected virtual Box Face => _canvasGroup.GetComponent<Box>()!;

    public void Hide()
    {
        if (_isHiding)
            return;
        _isHiding = true;
        _canvasGroup.IsInteractable = false;
        World.Tweens.Kill(this);
        _canvasGroup.FadeTo(0, HideTime).SetEase(Ease.OutExpo).SetId(this).SetUnscaled();
        _canvasGroup.Transform.ScaleTo(0, HideTime).SetId(this).SetUnscaled().OnCompleted(() =>
        {
            PopupClosed?.Invoke(this);
            Destroy();
        });
    }

    protected void Show()
    {
        (_isHiding, IsGivingWay, _isInFight) = (false, false, IsFighting);
        World.Tweens.Kill(this);
        // Keys choose in it from the first moment. A second touch may still have been meant for the button that opened it.
        _canvasGroup.IsInteractable = FocusFrame.AreKeysInUse;
        (_canvasGroup.Alpha, _canvasGroup.Transform.LocalScale) = (0, Vector3.Zero);
        _canvasGroup.FadeTo(1, ShowTime).SetId(this).SetUnscaled();
        _canvasGroup.Transform.ScaleTo(1, ShowTime).SetEase(Ease.OutBack).SetId(this).SetUnscaled().OnCompleted(() => _canvasGroup.IsInteractable = true);
        FocusFrame.Enter(this);
    }

    protected override void OnEnabled() => Airspace.Current.Add(_air);

    protected override void OnDisabled() => Airspace.Current.Remove(_air);

    protected override void OnLateUpdate()
    {
        _air.Follow(Face);
        _air.IsTaken = !_isHiding;
        // No offer comes up by itself over what the player is just buying.
        if (!_isHiding)
            Airspace.Current.NoteButton(_air.Room);
        if (IsFighting && !_isInFight && IsOpen)
            GiveWay();
        _isInFight = IsFighting;
    }

    protected override void OnDestroyed() => World.Tweens.Kill(this);

    /// <summary>Leaves the picture and the keys to a player whom a foe attacks. The buttons stay where he is about to press them.</summary>
    private void GiveWay()
    {
        World.Tweens.Kill(this);
        (IsGivingWay, _canvasGroup.Transform.LocalScale) = (true, Vector3.One);
        _canvasGroup.FadeTo(0, FadeTime).SetId(this).SetUnscaled().OnCompleted(Hide);
    }
}
