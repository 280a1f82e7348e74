using System.Globalization;

namespace Tidemark.Game;

/// <summary>Offers the player a multiple of the coins in a chest if he watches a video.</summary>
public sealed class ChestOfferScreen : PopupScreen<ChestOfferScreen, ChestOfferScreen.Parameters, ChestOfferScreen.Result>, IGameplayScreen
{
    [Authored] private Text _valueText = null!;
    [Authored] private Text _valueFactoredText = null!;                 // the multiple, on the button for a video
    [Authored] private Text _factorText = null!;
    [Authored] private TicketRewardedVideoButtonModule _ticketRewardedVideoButtonModule = null!;

    public sealed record Parameters(int XFactor, int Coins);

    public sealed record Result(bool Earned);

    protected override bool PausesGame => true;
    protected override float ClosingTime => 0.2f;

    public void Close() => Close(null);

    protected override void OnCreated()
    {
        (_ticketRewardedVideoButtonModule.AdsPlacement, _ticketRewardedVideoButtonModule.TicketPlacement) = ("level_win_mfzs", "ChestOffer");
        _ticketRewardedVideoButtonModule.TicketAdUseCompleted += OnOfferCompleted;
    }

    protected override void OnLoaded(Parameters parameters)
    {
        _ticketRewardedVideoButtonModule.Initialize();
        _valueText.Value = parameters.Coins.ToString(CultureInfo.InvariantCulture);
        _valueFactoredText.Value = (parameters.XFactor * parameters.Coins).ToString(CultureInfo.InvariantCulture);
        _factorText.Value = string.Create(CultureInfo.InvariantCulture, $"x{parameters.XFactor}");
        base.OnLoaded(parameters);
    }

    protected override void Close(Result? result)
    {
        _ticketRewardedVideoButtonModule.TicketAdUseCompleted -= OnOfferCompleted;
        base.Close(result ?? new Result(Earned: false));
    }

    private void OnOfferCompleted(bool usedTicket, bool isWatched)
    {
        if (isWatched)
            Close(new Result(Earned: true));
    }
}
