using System.Numerics;

namespace Tidemark.Game;

// Shakes the camera, for example when a boss strikes, and lets it rise and fall with a ship at sea.
public sealed partial class GameplayCamera
{
    [Authored] private Transform? _anchor;                  // a parent of the camera, which moves with the sea
    [Authored] private Transform? _shakeAnchor;
    [Authored] private List<Shake> _shakes = [];

    private Routine? _seaRollen;

    public enum ShakeType
    {
        None = -1,
        Default = 0,
        CrystalPortal = 1,
        GolemStep = 2,
        FatmanAway = 3,
    }

    /// <param name="shakePower">The picture moves this many times as far as content says.</param>
    public void DoShake(ShakeType type, float shakePower = 1)
    {
        if (type != ShakeType.None && _shakeAnchor is not null && _shakes.Find(shake => shake.Type == type) is { } found)
            StartRoutine(ShakeAnchor(_shakeAnchor, found, shakePower));
    }

    public void DoShakeCrystalPortal() => DoShake(ShakeType.CrystalPortal);

    /// <param name="amplitude">Metres up and down.</param>
    public void StartSeaRollen(float amplitude)
    {
        if (_anchor is not null && _seaRollen is not { IsRunning: true })
            _seaRollen = StartRoutine(Roll(_anchor, amplitude));
    }

    public void StopSeaRollen() => _seaRollen?.Stop();

    // Moves stroke by stroke to random points; the last stroke leads back to the middle.
    private IEnumerator<Wait> ShakeAnchor(Transform anchor, Shake shake, float power)
    {
        var pace = shake.Count / shake.Time;
        for (var left = shake.Count - 1; left >= 0; left--)
        {
            var goal = left == 0 ? Vector3.Zero : World.Random.OnSphere() * power * shake.Amplitude * shake.Curve.At((shake.Count - left) / (float)shake.Count);
            for (var progress = 0f; progress < 1;)
            {
                progress = MathF.Min(progress + World.Clock.DeltaTime * pace, 1);
                anchor.LocalPosition = Vector3.Lerp(anchor.LocalPosition, goal, progress);
                yield return Wait.Frame;
            }
        }
    }

    private IEnumerator<Wait> Roll(Transform anchor, float amplitude)
    {
        while (true)
        {
            anchor.LocalPosition = Vector3.UnitY * (float)Math.Sin(World.Clock.LevelTime) * amplitude;
            yield return Wait.Frame;
        }
    }

    /// <summary>How the picture trembles at one kind of event.</summary>
    public sealed class Shake
    {
        [field: Authored] public ShakeType Type { get; private set; }
        [field: Authored] public float Amplitude { get; private set; } = 1;         // metres
        [field: Authored] public float Time { get; private set; } = 0.3f;           // seconds in all
        [field: Authored] public int Count { get; private set; } = 3;
        [field: Authored] public Curve Curve { get; private set; } = new((0, 1, null));     // how far each stroke goes, from the first to the last
    }
}
