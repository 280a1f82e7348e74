namespace Tidemark.Game;

/// <summary>Puts the hero here when a scene asks for it.</summary>
public sealed class WarpPlayerCharacter : Component
{
    public void DoWarpPlayerCharacter() => Location.Instance?.PlayerCharacter?.Agent.Warp(Transform.Position);
}
