namespace Tidemark.Game;

/// <summary>Keeps something that had to give way on the screen hidden until there has been room for it for a while. Otherwise it would flicker.</summary>
public struct Patience(float pause)
{
    private float _wait;

    /// <summary>Whether the thing may be seen in this tick.</summary>
    public bool Allows(bool hasRoom)
    {
        _wait = hasRoom ? MathF.Max(_wait - Clock.Step, 0) : pause;
        return hasRoom && _wait <= 0;
    }

    /// <summary>Lets the thing come without waiting as soon as there is room.</summary>
    public void Forget() => _wait = 0;
}
