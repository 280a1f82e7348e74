namespace Tidemark.Game;

/// <summary>Switches another component off and on again at the start.</summary>
public sealed class ComponentResurector : Component
{
    [Authored(IsMain = true)] private Component _component = null!;

    protected override void OnCreated() => StartRoutine(Resurrect());

    private IEnumerator<Wait> Resurrect()
    {
        yield return Wait.Frame;
        _component.Enabled = false;
        yield return Wait.Frame;
        _component.Enabled = true;
    }
}
