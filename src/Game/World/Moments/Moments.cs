using System.Globalization;

namespace Tidemark.Game;

/// <summary>
/// Keeps great moments apart. While one plays, smaller and equal ones wait with what they show; the hero never waits, and what
/// is won is won at once.
/// </summary>
public sealed class Moments
{
    private readonly double[] _ends = new double[(int)MomentRank.Triumph + 1];

    public static Moments Current => World.Current.State<Moments>();

    /// <summary>Writes great news across the screen, where there is one.</summary>
    /// <param name="seconds">How long it stays.</param>
    public static void Announce(string text, float seconds)
    {
        if (!string.IsNullOrWhiteSpace(text) && HudManager.HasInstance)
            GameHudManager.Instance?.Announcer.Show(text, seconds);
    }

    /// <inheritdoc cref="Announce"/>
    /// <param name="key">Of the text.</param>
    /// <param name="value">For its {0}.</param>
    public static void AnnounceKey(string key, float seconds, object? value = null)
    {
        if (LocalizationService.Instance is { IsReady: true } texts)
            Announce(string.Format(CultureInfo.CurrentCulture, texts.GetLocalizedString(key), value), seconds);
    }

    /// <summary>Does something as soon as no greater joy has the player's eye.</summary>
    /// <param name="owner">With it the wait ends.</param>
    /// <param name="delay">Seconds until the first look.</param>
    public static void WhenCalm(Component owner, MomentRank rank, Action act, float delay = 0)
    {
        var wait = MathF.Max(delay, Current.Rest(rank));
        if (wait > 0)
            owner.World.Tweens.Sequence().AppendInterval(wait).AppendCallback(() => WhenCalm(owner, rank, act)).SetId(owner);
        else
            act();
    }

    /// <summary>A moment begins now.</summary>
    public void Begin(MomentRank rank, float seconds)
    {
        ref var end = ref _ends[(int)rank];
        end = Math.Max(end, World.Current.Clock.Time + seconds);
    }

    /// <summary>Seconds until a moment of that rank has the player's eye for itself.</summary>
    public float Rest(MomentRank rank)
    {
        if (rank == MomentRank.Gain)
            return 0;
        var end = 0.0;
        for (var greater = (int)rank; greater < _ends.Length; greater++)
            end = Math.Max(end, _ends[greater]);
        return (float)Math.Max(end - World.Current.Clock.Time, 0);
    }
}
