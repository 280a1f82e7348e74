using Tidemark.Game.Edition;

namespace Tidemark.Game;

/// <summary>Gives the player his reward for a won level.</summary>
public sealed partial class ResultScreen : UIScreen<ResultScreen, ResultScreen.Input, ResultScreen.Output>
{
    private const string CurrencyPlacement = "result_x3";
    private const float PayingTime = 0.5f;              // seconds that the money is seen flying before the screen goes

    [Authored] private Group _shade = null!;
    [Authored] private Text? _caption;
    [Authored] private Text? _giftPercent;              // for a gift without a box
    [Authored] private GiftItemController _giftViewController = null!;
    [Authored] private GiftBoxController _giftBoxController = null!;
    [Authored] private Announcer _announcer = null!;
    [Authored] private CurrencyRewardControl _currencyRewardControl = null!;
    [Authored] private RewardedVideoButtonModule _giftRewardedVideoButton = null!;
    [Authored] private LoomButton _nextButton = null!;
    [Authored] private LoomButton _closeButton = null!;

    private Input _params = new();
    private Output _result = new();
    private BaseGiftController _giftController = null!;
    private bool _isPaid;

    public sealed record Input
    {
        public Currency Currency { get; init; }

        /// <summary>Empty for the usual caption.</summary>
        public string RewardText { get; init; } = "";

        public int Reward { get; init; }

        /// <summary>A video multiplies the reward by this number.</summary>
        public int RewardMultiplier { get; init; } = 3;

        public bool AllowToShowRateApp { get; init; } = true;
        public bool ShowInterstitial { get; init; } = true;
        public bool ShowGiftProgress { get; init; }
        public GiftViewType GiftViewType { get; init; }
        public GiftType GiftType { get; init; }

        /// <summary>How full the gift was before this level, from 0 to 1.</summary>
        public float GiftProgress { get; init; }

        /// <summary>How much this level adds to the gift, from 0 to 1.</summary>
        public float GiftProgressDiff { get; init; }

        /// <summary>Whether a full gift opens only for a video.</summary>
        public bool GiftForRewardedVideo { get; init; }
    }

    public sealed record Output
    {
        /// <summary>How much the player has got, in the currency of the <see cref="Input"/>.</summary>
        public int Reward { get; set; }

        public bool IsGiftUnlocked { get; set; }
    }

    public override void OnBackButtonPressed(IBackButtonPressedEventArgs args)
    {
        if (!GameCtrl.ShowBackCloseView)
            return;
        if (!Interactable || !_closeButton.IsInteractable)
        {
            args.Suppress();
            return;
        }
        if (_giftRewardedVideoButton.SceneObject.IsActive)
            args.Suppress();
        GoOn();
    }

    protected override void OnCreated()
    {
        _closeButton.OnClick += GoOn;
        _nextButton.OnClick += GoOn;
        _currencyRewardControl.Button.AdsPlacement = "extra_mfzs";
        _currencyRewardControl.Button.AdImpressionCompleted += (_, video) =>
        {
            if (video.IsWatched)
                Pay((int)Math.Min((long)_params.Reward * _params.RewardMultiplier, int.MaxValue));
        };
        _giftRewardedVideoButton.AdsPlacement = "ad_rewarded_result_gift";
        _giftRewardedVideoButton.AdImpressionCompleted += (_, video) => EndGift(video.IsWatched, 0);
    }

    protected override void OnLoaded(Input? parameters)
    {
        (_params, _result) = (parameters ?? new Input(), new Output());
        _currencyRewardControl.Hide(animate: false, PartTime);
        if (HudManager.HasInstance)
            _currencyRewardControl.Currency = HudManager.Instance.GetCurrencyDefinition((int)_params.Currency);
        (_currencyRewardControl.Reward, _currencyRewardControl.RewardMultiplier) = (_params.Reward, _params.RewardMultiplier);
        if (_params.RewardText.Length > 0)
            _currencyRewardControl.RewardText?.Value = _params.RewardText;

        _giftController = _params.GiftViewType switch
        {
            GiftViewType.GiftItem => _giftViewController,
            GiftViewType.GiftBox => _giftBoxController,
            _ => throw new NotImplementedException($"Gift type '{_params.GiftViewType}' is not implemented."),
        };
        foreach (var part in (ReadOnlySpan<Component?>)[_giftPercent, _giftRewardedVideoButton, _giftViewController, _giftBoxController, _announcer, _nextButton, _closeButton])
            part?.SceneObject.SetActive(false);
        _closeButton.IsInteractable = false;
        if (_params.ShowGiftProgress)
        {
            _giftController.SetGift(_params.GiftType);
            _giftController.Progress = _params.GiftProgress;
        }
        base.OnLoaded(_params);
        ForceRebuildLayoutImmediate();
        PlayIn();
    }

    private void GoOn()
    {
        if (_giftRewardedVideoButton.SceneObject.IsActive)
            EndGift(isUnlocked: false, 0);
        else
            Pay(_params.Reward);
    }

    private void Pay(int reward)
    {
        if (_isPaid)
            return;
        _isPaid = true;
        _result.Reward = reward;
        var currency = (int)_params.Currency;
        LoomGameSaveData.Instance?.ChangeCurrency(currency, reward, CurrencyPlacement);
        GameHudManager.Instance?.SetCurrencyWithFx(
            _params.Currency, reward, () => LoomGameSaveData.Instance?.GetCurrency(currency) ?? 0, _currencyRewardControl.RewardValueText.Transform.Position);
        FeedbacksLibrary.Instance?.PlaySpendResource(ResourceType.Money);
        SetInputActive(false);
        World.Tweens.Sequence().AppendInterval(PayingTime).AppendCallback(Leave).SetTarget(this).SetUnscaled();
    }

    private void Leave()
    {
        if (_params.AllowToShowRateApp && !RateAppScreen.HasImpressions)
        {
            RateAppScreen.ShowIfRequired();
            Close(_result);
        }
        else if (_params.ShowInterstitial && AdsService.Instance is { } adverts)
        {
            adverts.ShowInterstitial("ad_interstitial_result", _ => Close(_result));
        }
        else
        {
            Close(_result);
        }
    }
}
