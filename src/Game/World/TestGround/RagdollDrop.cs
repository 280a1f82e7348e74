using System.Numerics;

namespace Tidemark.Game;

/// <summary>Throws a dummy over whenever the hero comes near, and lets it get up again.</summary>
public sealed class RagdollDrop : BehaviourTrigger<PlayerCharacter>
{
    private const float LieTime = 3;                // seconds

    [Authored(IsMain = true)] private RagdollAnimator _dummy = null!;

    protected override void OnBeginInteraction(PlayerCharacter target)
    {
        if (_dummy.Ragdoll.IsActive)
            return;
        _dummy.EnableRagdoll(2 * Vectors.Direction((_dummy.Transform.Position - target.Transform.Position) with { Y = 0 }) + 3 * Vector3.UnitY);
        this.Delayed(_dummy.BlendToAnimator, LieTime);
    }
}
