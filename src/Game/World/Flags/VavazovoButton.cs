namespace Tidemark.Game;

/// <summary>One choice in the editor of the flag, such as a colour.</summary>
public sealed class VavazovoButton : Component
{
    /// <summary>The placements of the video and the ticket that pay for a choice.</summary>
    public const string AdsPlacement = "skin";
    public const string TicketPlacement = "FlagColor";

    private const float IconSize = 0.5f;

    [Authored] private Image _background = null!;
    [Authored] private Image _icon = null!;
    [Authored] private LoomButton _pickButton = null!;
    [Authored] private TicketRewardedVideoButtonModule _ticketRewardedVideoButtonModule = null!;
    [Authored] private Group _rewardButtonCanvasGroup = null!;
    [Authored] private SceneObject _chosen = null!;         // seen while this is the player's present choice
    [Authored] private float _hideTime = 0.3f;              // seconds

    public event Action<VavazovoButtonData>? FlagPartWasSelected;

    /// <summary>Raised when the player wants to see the choice on his flag before he pays for it.</summary>
    public event Action<VavazovoButton>? TriedOn;

    /// <summary>Raised when the player has paid for the choice.</summary>
    public event Action<VavazovoButton>? Obtained;

    public VavazovoButtonData Data { get; private set; } = null!;

    public void Initialize(VavazovoButtonData data)
    {
        Data = data;
        UpdateView();
    }

    public void UpdateView()
    {
        var settings = GameSettings.Instance;
        var color = settings.GetVavazovoColorOrDefault(Data.IsColor ? Data.ColorType : VavazovoColorType.Blue);
        (_background.Color, _background.Sprite) = (color?.Color ?? Color.White, color?.Sprite);
        _icon.SceneObject.SetActive(!Data.IsColor);
        if (!Data.IsColor)
        {
            _icon.Sprite = Data.IsEmblem ? settings.GetVavazovoEmblemOrDefault(Data.EmblemType)?.View : settings.GetVavazovoPatternOrDefault(Data.PatternType)?.View;
            _icon.Enabled = _icon.Sprite is not null;
            _icon.Transform.LocalScale = new System.Numerics.Vector3(Data.IsEmblem ? IconSize : 1);
        }
        ShowPrice(Data.IsLocked);
    }

    public void ShowChosen(bool isChosen) => _chosen.SetActive(isChosen);

    public void ButtonWasPressed() => FlagPartWasSelected?.Invoke(Data);

    public void Obtain()
    {
        Data.Unlock();
        Obtained?.Invoke(this);
        World.Tweens.Sequence()
            .AppendPop(_rewardButtonCanvasGroup, 0, _hideTime, Ease.InBack)
            .AppendCallback(() =>
            {
                ShowPrice(false);
                ButtonWasPressed();
            })
            .SetUnscaled().SetId(this);
    }

    protected override void OnCreated()
    {
        _pickButton.OnClick += ButtonWasPressed;
        _pickButton.GoesUp += OnPickButtonReleased;
        _ticketRewardedVideoButtonModule.TicketAdUseCompleted += (_, isPaid) =>
        {
            if (isPaid)
                Obtain();
        };
    }

    protected override void OnDestroyed() => World.Tweens.Kill(this);

    /// <summary>A tap beside the price pays nothing: the player only tries the choice on.</summary>
    private void OnPickButtonReleased(PointerEvent pointer)
    {
        if (!Data.IsLocked || pointer.IsUsed)
            return;
        TriedOn?.Invoke(this);
        foreach (var price in (ReadOnlySpan<Transform>)[_ticketRewardedVideoButtonModule.TicketButton.Transform, _ticketRewardedVideoButtonModule.RewardedButton.Transform])
        {
            World.Tweens.Kill(price);
            price.LocalScale = System.Numerics.Vector3.One;
            price.LightBounce(2, 1.35f, 0.95f, 0, 0.09f).SetUnscaled();
        }
    }

    private void ShowPrice(bool isLocked)
    {
        _pickButton.IsInteractable = !isLocked;
        _rewardButtonCanvasGroup.SceneObject.SetActive(isLocked);
        if (isLocked)
            _ticketRewardedVideoButtonModule.Initialize(AdsPlacement, TicketPlacement);
    }
}
