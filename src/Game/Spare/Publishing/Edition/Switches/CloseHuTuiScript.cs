namespace Tidemark.Game.Edition;

/// <summary>Hides the publisher's other games when this object appears.</summary>
public sealed class CloseHuTuiScript : Component
{
    protected override void OnEnabled() => AD.CloseHutui();
}
