namespace Tidemark.Engine;

// The light, air and water of the level, and how they change softly when another Look comes on.
public sealed partial class GraphicsSystem
{
    private const double Arrival = 2;               // in the first seconds of a level, a new look appears at once

    private readonly List<Look> _looks = [];
    private readonly LevelLook _plainLevel = new();
    private LevelLook? _levelBefore;
    private double _passStart;
    private float _passTime;

    /// <summary>The light, air and water of the level.</summary>
    public LevelLook Level => _looks.Count > 0 ? _looks[^1].Level : _plainLevel;

    /// <summary>How far <see cref="Level"/> has taken the place of the look before it, from 0 to 1.</summary>
    public float LevelShare => _levelBefore is null ? 1 : Ease.InOutSine.At(Math.Min((float)(world.Clock.Time - _passStart) / _passTime, 1));

    internal void Add(Look look)
    {
        var before = Level;
        _looks.Add(look);
        Pass(before, world.Clock.LevelTime < Arrival ? 0 : look.Time);
    }

    internal void Remove(Look look)
    {
        var before = Level;
        _looks.Remove(look);
        Pass(before, look.Time);
    }

    private void Pass(LevelLook before, float seconds)
    {
        if (Level != before)
            (_levelBefore, _passStart, _passTime) = (seconds > 0 ? before : null, world.Clock.Time, seconds);
    }
}
