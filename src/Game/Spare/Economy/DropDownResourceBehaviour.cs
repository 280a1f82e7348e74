using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets a pickup fall straight down from where it was made.</summary>
public sealed class DropDownResourceBehaviour : ResourceBehaviour
{
    private const float RestHeight = 0.5f;
    private const float FallTime = 0.5f;

    protected override IEnumerator<Wait> InitializeRoutine(Vector3 position, Action<bool>? ready)
    {
        yield return Wait.For(MoveRoutine(position with { Y = RestHeight }, FallTime));
        ready?.Invoke(true);
        yield return Wait.For(RotateRoutine());
    }
}
