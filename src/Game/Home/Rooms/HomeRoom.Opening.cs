using System.Numerics;

namespace Tidemark.Game;

// The moment in which the room is bought: light runs through it from where the hero stands.
public sealed partial class HomeRoom
{
    private const float JoyTime = 2.2f;                     // seconds
    private const float HeadlineTime = 1.1f;                // seconds
    private const float Pace = 14;                          // metres that the light runs in a second

    private bool? _wasAvailable;
    private Vector3? _lightStart;

    private void Celebrate()
    {
        _lightStart = Location.Instance?.RealPlayerCurrentPosition;
        Moments.Current.Begin(MomentRank.Land, JoyTime);
        Moments.AnnounceKey(GameSettings.Instance.HomeUpgradeVisualContainers[(int)_type].NameKey, HeadlineTime);
        GameplayCamera.Instance?.Lean(Bounds.Center with { Y = Bounds.Min.Y }, share: 0.35f, draw: 0.1f, inTime: 0.5f, stayTime: 1, outTime: 0.8f);
        Location.Instance?.PlayerCharacter?.Cheer();
    }

    /// <summary>Shows something new at a place: at once, or when the light has come there.</summary>
    private void Reveal(Vector3 place, Action show)
    {
        if (_lightStart is { } start)
            World.Tweens.Sequence().AppendInterval(Vector3.Distance(start, place) / Pace).AppendCallback(show).SetId(this);
        else
            show();
    }
}
