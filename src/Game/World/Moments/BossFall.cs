using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shows how a boss falls: silence, a thud, and only then the headline.</summary>
public static class BossFall
{
    /// <summary>Seconds until the boss lies there, and his treasure pours out.</summary>
    public const float ThudTime = 1.1f;

    /// <summary>Seconds until the hero can open the boss's chest. No music plays until then.</summary>
    public const float TreasureTime = 2.4f;

    private const float Time = 3;                   // seconds for which other celebrations wait
    private const float HeadlineTime = 1.2f;        // seconds until the headline
    private const float HeadlineStay = 1;           // seconds
    private const float Nearer = -0.15f;            // share of its distance by which the camera moves; negative means nearer

    /// <param name="place">Where the boss falls.</param>
    /// <param name="headline">What is written across the screen.</param>
    public static void Play(Vector3 place, string headline)
    {
        Moments.Current.Begin(MomentRank.Triumph, Time);
        SoundFennelger.Instance?.Hush(TreasureTime);
        GameplayCamera.Instance?.Lean(place, share: 0.3f, Nearer, inTime: 0.4f, stayTime: 1.8f, outTime: 0.8f);
        // The routine belongs to the level, as the boss's own object may be gone before the headline.
        Location.Instance?.StartRoutine(Fall(headline));
    }

    private static IEnumerator<Wait> Fall(string headline)
    {
        yield return Wait.Seconds(ThudTime);
        GameplayCamera.Instance?.DoShake(GameplayCamera.ShakeType.Default);
        SoundFennelger.Instance?.PlaySfx("EarthShake");
        yield return Wait.Seconds(HeadlineTime - ThudTime);
        Moments.Announce(headline, HeadlineStay);
    }
}
