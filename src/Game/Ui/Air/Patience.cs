namespace Tidemark.Game;

/// <summary>Lets something that had no room on the screen wait a while before it returns. Otherwise it would flicker.</summary>
public struct Patience(float pause)
{
    private float _wait;

    /// <summary>Whether the thing may be seen in this tick.</summary>
    public bool Allows(bool hasRoom)
    {
        _wait = hasRoom ? MathF.Max(_wait - Clock.Step, 0) : pause;
        return hasRoom && _wait <= 0;
    }

    /// <summary>Ends the wait.</summary>
    public void Forget() => _wait = 0;
}
