namespace Tidemark.Game;

/// <summary>Lets an animation start an effect, by an event named VFX.</summary>
public sealed class AnimationVfxInvoker : Component
{
    [Authored(IsMain = true)] private ParticleSystem? _particleSystem;

    public void VFX() => _particleSystem?.Play();
}
