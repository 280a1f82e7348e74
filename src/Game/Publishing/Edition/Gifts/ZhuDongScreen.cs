using System.Globalization;

namespace Tidemark.Game.Edition;

/// <summary>A gift that comes up by itself now and then. A player who watches a video gets ten times as much.</summary>
public sealed class ZhuDongScreen : PopupScreen<ZhuDongScreen, ZhuDongScreen.Parameters, ZhuDongScreen.Result>
{
    private const string Placement = "intro_1";
    private const string VideoName = "double_mfzs";
    private const int Factor = 10;
    private const float PlaqueDelay = 1;                // seconds of real time

    [Authored] private List<Gift> _gifts = [];
    [Authored] private Image _icon = null!;
    [Authored] private Image _icon2 = null!;
    [Authored] private Image _icon3 = null!;
    [Authored] private Text _valueText = null!;
    [Authored] private Text _factorText = null!;
    [Authored] private RewardedVideoButtonModule _doubleButton = null!;
    [Authored] private bool _showPlaque = true;

    private Gift _offer = null!;
    private SceneObject? _hiddenTutorial;
    private bool _isGiven;

    /// <summary>The values are ignored: the popup chooses its gift itself.</summary>
    public sealed record Parameters(int XFactor = 0, int Coins = 0);

    public sealed record Result(bool Earned);

    protected override bool PausesGame => true;

    public override void OnBackButtonPressed(IBackButtonPressedEventArgs args)
    {
        if (!GameCtrl.ShowBackCloseView)
            return;
        if (!Interactable)
        {
            args.Suppress();
            return;
        }
        _isGiven = true;
        Close(null);
    }

    protected override void OnLoaded(Parameters parameters)
    {
        _offer = Choose();
        _icon.Sprite = _icon2.Sprite = _icon3.Sprite = GameSettings.Instance.GetResourceIcon(_offer.Type);
        _valueText.Value = _offer.Amount.ToString(CultureInfo.InvariantCulture);
        _factorText.Value = (_offer.Amount * Factor).ToString(CultureInfo.InvariantCulture);
        _doubleButton.AdsPlacement = VideoName;
        _doubleButton.AdImpressionCompleted += OnVideoCompleted;
        base.OnLoaded(parameters);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        GameHudManager.ShowingZhuDongScene = true;
        if (GameCtrl.inst.Tutorial is { IsActive: true } tutorial)
        {
            tutorial.SetActive(false);
            _hiddenTutorial = tutorial;
        }
        if (_showPlaque)
            StartRoutine(ShowPlaque());
    }

    protected override void OnDisabled()
    {
        GameHudManager.ShowingZhuDongScene = false;
        _hiddenTutorial?.SetActive(true);
        base.OnDisabled();
    }

    /// <summary>Gives the player his gift before the popup closes, unless he already has it or has pressed Escape.</summary>
    protected override void Close(Result? result)
    {
        Give(_offer.Amount);
        base.Close(new Result(Earned: false));
    }

    private static IEnumerator<Wait> ShowPlaque()
    {
        yield return Wait.UnscaledSeconds(PlaqueDelay);
        AD.OpenPlaque(World.Current.Find<GameHudManager>()?.GetIsMain() != false ? "active_plaqueA" : "active_plaqueB");
    }

    private void OnVideoCompleted(RewardedVideoButtonModule button, IAdsImpressionResult result)
    {
        if (!result.IsWatched)
            return;
        Give(_offer.Amount * Factor);
        Close(null);
    }

    private void Give(int amount)
    {
        if (_isGiven)
            return;
        _isGiven = true;
        // Even a full backpack takes a gift, or the player would get nothing.
        GameSaveData.Instance?.AddResource(ResourceStorage.PlayerStorageName, _offer.Type, amount, Placement, force: true);
    }

    /// <summary>Chooses goods that the player already knows. He needs room for ten times the amount, as he may watch the video. If no gift fits, he gets coins.</summary>
    private Gift Choose()
    {
        var (known, hands) = (World.Find<GameHudManager>()?.myZhuDongType, Location.Instance?.PlayerCharacter?.ResourceCollector);
        var fitting = _gifts.FindAll(gift => known?.Contains(gift.Type) == true && !(hands?.CountRoomFor(gift.Type) < gift.Amount * Factor));
        return fitting.Count > 0 ? fitting[World.Random.Range(0, fitting.Count)] : _gifts[0];
    }

    public sealed class Gift
    {
        [field: Authored] public ResourceType Type { get; private set; }
        [field: Authored] public int Amount { get; private set; } = 1;
    }
}
