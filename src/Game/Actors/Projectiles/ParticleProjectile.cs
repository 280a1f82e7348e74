namespace Tidemark.Game;

/// <summary>A shot of sparks. They fade when the shot has ended.</summary>
public sealed class ParticleProjectile : Projectile
{
    [Authored] private ParticleSystem _particleSystem = null!;
    [Authored] private SceneObject? _core;          // vanishes when the shot ends, while its sparks still fade

    protected override void OnEnabled()
    {
        _core?.SetActive(true);
        _particleSystem.Play();
    }

    protected override void Return()
    {
        _core?.SetActive(false);
        _particleSystem.Stop();
        if (SceneObject.IsActiveInHierarchy)
            StartRoutine(FadeRoutine());
        else
            base.Return();
    }

    private IEnumerator<Wait> FadeRoutine()
    {
        while (_particleSystem.Count > 0)
            yield return Wait.Frame;
        base.Return();
    }
}
