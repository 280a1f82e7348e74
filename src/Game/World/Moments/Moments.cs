using System.Globalization;

namespace Tidemark.Game;

/// <summary>Keeps great moments apart: each waits while an equal or greater one plays.</summary>
public sealed class Moments
{
    private readonly double[] _ends = new double[(int)MomentRank.Triumph + 1];
    private double _headlinesEnd;
    private double _arrival;

    public static Moments Current => World.Current.State<Moments>();

    /// <summary>Seconds until all headlines have been read.</summary>
    public float HeadlineRest => (float)Math.Max(_headlinesEnd - World.Current.Clock.Time, 0);

    /// <summary>Seconds until everything that was won has flown to the HUD.</summary>
    public float FlightRest => (float)Math.Max(_arrival - World.Current.Clock.Time, 0);

    /// <summary>Shows a headline across the screen, after those that are there already.</summary>
    /// <param name="seconds">How long the headline stays.</param>
    public static void Announce(string text, float seconds)
    {
        if (string.IsNullOrWhiteSpace(text) || !HudManager.HasInstance || GameHudManager.Instance is not { } hud)
            return;
        var (moments, wait) = (Current, Current.HeadlineRest);
        moments._headlinesEnd = hud.World.Clock.Time + wait + seconds + Announcer.MotionTime;
        if (wait > 0)
            hud.World.Tweens.Sequence().AppendInterval(wait).AppendCallback(() => hud.Announcer.Show(text, seconds)).SetTarget(Location.Instance ?? (Component)hud);
        else
            hud.Announcer.Show(text, seconds);
    }

    /// <inheritdoc cref="Announce"/>
    /// <param name="key">The text key.</param>
    /// <param name="value">Takes the place of {0} in the text.</param>
    public static void AnnounceKey(string key, float seconds, object? value = null)
    {
        if (LocalizationService.Instance is { IsReady: true } texts)
            Announce(string.Format(CultureInfo.CurrentCulture, texts.GetLocalizedString(key), value), seconds);
    }

    public void Begin(MomentRank rank, float seconds)
    {
        ref var end = ref _ends[(int)rank];
        end = Math.Max(end, World.Current.Clock.Time + seconds);
    }

    /// <summary>Notes that something won flies to the HUD, and for how many seconds from now on.</summary>
    public void Fly(float seconds) => _arrival = Math.Max(_arrival, World.Current.Clock.Time + seconds);

    /// <summary>Seconds until a moment of this rank may begin.</summary>
    public float Rest(MomentRank rank)
    {
        var end = 0.0;
        for (var greater = (int)rank; greater < _ends.Length; greater++)
            end = Math.Max(end, _ends[greater]);
        return (float)Math.Max(end - World.Current.Clock.Time, 0);
    }
}
