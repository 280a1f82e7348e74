namespace Tidemark.Game.Edition;

/// <summary>Takes the publisher's other games off the screen when it comes.</summary>
public sealed class CloseHuTuiScript : Component
{
    protected override void OnEnabled() => AD.CloseHutui();
}
