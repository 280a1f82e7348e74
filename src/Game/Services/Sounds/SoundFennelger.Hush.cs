namespace Tidemark.Game;

// Silences the music for a while, for example when a boss is defeated.
public sealed partial class SoundFennelger
{
    private const float FadeOutTime = 0.2f;         // seconds
    private const float FadeInTime = 1;             // seconds

    private double _hushEnd;
    private float _loudness = 1;

    /// <summary>Silences the music, and lets it come back softly.</summary>
    /// <param name="seconds">Seconds until the music begins to come back.</param>
    public void Hush(float seconds) => _hushEnd = World.Clock.UnscaledTime + seconds;

    private void FollowHush()
    {
        var isHushed = World.Clock.UnscaledTime < _hushEnd;
        if (_loudness == (isHushed ? 0 : 1))
            return;
        _loudness = Math.Clamp(_loudness + Clock.Step * (isHushed ? -1 / FadeOutTime : 1 / FadeInTime), 0, 1);
        _musicSource1.Volume = _musicSource2.Volume = _loudness;
    }
}
