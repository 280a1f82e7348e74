namespace Tidemark.Game;

/// <summary>Moves the hero here at once.</summary>
public sealed class WarpPlayerCharacter : Component
{
    public void DoWarpPlayerCharacter() => Location.Instance?.PlayerCharacter?.Agent.Warp(Transform.Position);
}
