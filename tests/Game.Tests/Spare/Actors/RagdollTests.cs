using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class RagdollTests
{
    [Fact]
    public void ADummyFallsInOnePieceAndGetsUpAgain()
    {
        using var wilds = new PlayedWilds("/Corner: { prefab: RagdollCorner, position: 5 5 }\n/Floor: { position: 0 -0.5 0, BoxCollider: { size: 40 1 40 } }");
        wilds.Run(0.5f);
        var dummy = wilds.World.Find<RagdollAnimator>()!;
        var (head, hips) = (dummy.SceneObject.Find("head")!.Transform, dummy.Ragdoll.Hips.Transform);
        var height = head.Position.Y;
        Assert.False(dummy.Ragdoll.IsActive);

        dummy.EnableRagdoll(new Vector3(2, 3, 0));
        wilds.Run(3);
        Assert.True(dummy.Ragdoll.IsActive);
        Assert.InRange(head.Position.Y, -0.1f, height / 2);
        Assert.InRange(Vector3.Distance(head.Position, hips.Position), 0.3f, 0.9f);

        dummy.BlendToAnimator();
        wilds.Run(1);
        Assert.Equal((false, true), (dummy.Ragdoll.IsActive, dummy.Animator.Enabled));
        Assert.Equal(height, head.Position.Y, 0.1f);

        // At once, and without an animation until it gets one.
        dummy.EnableRagdoll(new Vector3(2, 3, 0));
        wilds.Run(1);
        dummy.DisableRagdoll();
        Assert.Equal((false, false), (dummy.Ragdoll.IsActive, dummy.Animator.Enabled));
        Assert.Equal(height, head.Position.Y, 0.1f);
        Assert.True(dummy.InitAnimator(dummy.Animator.Animation));
        Assert.True(dummy.Animator.Enabled);
    }
}
