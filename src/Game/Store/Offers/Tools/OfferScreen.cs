using System.Numerics;

namespace Tidemark.Game;

/// <summary>Offers to lend the hero a golden tool. The player pays with a ticket, or watches a video.</summary>
public sealed class OfferScreen : PopupScreen<OfferScreen, OfferScreen.Parameters, OfferScreen.Result>, IUnaskedScreen
{
    [Authored] private LocalizedTextModule _title = null!;
    [Authored] private LocalizedTextModule _timeText = null!;
    [Authored] private TicketRewardedVideoButtonModule _ticketRewardedVideoButtonModule = null!;
    [Authored] private Transform _rotator = null!;                  // holds the views of the tools
    [Authored] private Vector3 _rotationAxis = Vector3.UnitY;
    [Authored] private float _rotationAngularSpeed = 45;            // degrees a second

    /// <param name="Time">Minutes for which the hero may keep the tool.</param>
    public sealed record Parameters(UpgradeType Type, int Time);

    public sealed record Result(bool OfferTaken);

    protected override bool PausesGame => true;
    protected override float ClosingTime => 0.2f;

    protected override void OnCreated()
    {
        (_ticketRewardedVideoButtonModule.AdsPlacement, _ticketRewardedVideoButtonModule.TicketPlacement) = ("dj_mfzs", "GetGoldOffer");
        _ticketRewardedVideoButtonModule.TicketAdUseCompleted += OnOfferCompleted;
    }

    protected override void OnLoaded(Parameters parameters)
    {
        _title.Key = parameters.Type is UpgradeType.Pickaxe or UpgradeType.NewPickaxe ? "golden_pickaxe_name_key" : "golden_axe_name_key";
        _timeText.Formatter = (culture, text) => string.Format(culture, text, parameters.Time);
        _ticketRewardedVideoButtonModule.Initialize();
        foreach (var view in _rotator.GetComponentsInChildren<OfferScreenContainer>(includeInactive: true))
        {
            view.SceneObject.SetActive(view.UpgradeType == parameters.Type);
            if (view.UpgradeType == parameters.Type && view.GetComponent<UI3DGiftView>() is { } picture)
                StartRoutine(Spin.Turn(picture.HolderTransform, _rotationAxis, _rotationAngularSpeed));
        }
        base.OnLoaded(parameters);
    }

    protected override void Close(Result? result)
    {
        _ticketRewardedVideoButtonModule.TicketAdUseCompleted -= OnOfferCompleted;
        base.Close(result ?? new Result(OfferTaken: false));
    }

    private void OnOfferCompleted(bool usedTicket, bool isWatched)
    {
        if (isWatched)
            Close(new Result(OfferTaken: true));
    }
}
