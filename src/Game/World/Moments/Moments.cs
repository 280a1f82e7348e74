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
