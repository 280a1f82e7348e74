namespace Tidemark.Game;

/// <summary>Several lines on the ground that warn of an attack. They fill together until it comes.</summary>
public sealed class BaseAimMultyLine : Component
{
    [Authored(IsMain = true)] private List<BaseAimLine> _aimLines = [];

    public IEnumerator<Wait> BeginAttack(float time)
    {
        ForEachAimLine(static line => line.Enable(true));
        for (var t = 0f; t < 1;)
        {
            t += World.Clock.DeltaTime / time;
            foreach (var line in _aimLines)
                line.UpdateFill(Math.Min(t, 1));
            yield return Wait.Frame;
        }
        ForEachAimLine(static line => line.Enable(false));
    }

    public void ForEachAimLine(Action<BaseAimLine> action) => _aimLines.ForEach(action);
}
