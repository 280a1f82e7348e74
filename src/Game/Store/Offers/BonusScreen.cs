using System.Globalization;

namespace Tidemark.Game;

/// <summary>The player has found coins. This screen offers him a multiple of them if he watches a video.</summary>
public sealed class BonusScreen : PopupScreen<BonusScreen, BonusScreen.Parameters, BonusScreen.Result>
{
    [Authored] private Text _valueText = null!;
    [Authored] private Text _factorText = null!;
    [Authored] private RewardedVideoButtonModule _doubleButton = null!;

    public sealed record Parameters(int XFactor, int Coins);

    public sealed record Result(bool Earned);

    protected override bool PausesGame => true;
    protected override float ClosingTime => 0.2f;

    protected override void OnCreated()
    {
        _doubleButton.AdsPlacement = "level_win_mfzs";
        _doubleButton.AdImpressionCompleted += (_, video) =>
        {
            if (video.IsWatched)
                Close(new Result(Earned: true));
        };
    }

    protected override void OnLoaded(Parameters parameters)
    {
        _valueText.Value = parameters.Coins.ToString(CultureInfo.InvariantCulture);
        _factorText.Value = string.Create(CultureInfo.InvariantCulture, $"x{parameters.XFactor}");
        base.OnLoaded(parameters);
    }

    protected override void Close(Result? result) => base.Close(result ?? new Result(Earned: false));
}
