namespace Tidemark.Game;

/// <summary>Switches a component off and on again right after its scene has started.</summary>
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
