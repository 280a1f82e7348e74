using System.Numerics;

namespace Tidemark.Game;

/// <summary>Stars that burst where experience was earned, and fly to its bar.</summary>
public sealed class LevelProgressVFX : Component
{
    private const float Delay = 0.04f;                      // seconds from one star to the next
    private const float BurstTime = 0.2f;                   // seconds
    private const float FlyTime = 0.5f;                     // seconds
    private const float Pause = 0.1f;                       // seconds

    [Authored(IsMain = true)] private SceneObject _vfxParticleTemplate = null!;
    [Authored] private AudioClip? _landing;

    private readonly Stack<SceneObject> _particles = [];

    /// <param name="spawnPosition">Where the stars burst, in the level.</param>
    /// <param name="targetPosition">Where the stars land, in the world of the interface.</param>
    /// <returns>A sequence that ends after a short pause, while the stars still fly.</returns>
    public Sequence Spawn(int count, Vector3 spawnPosition, Vector3 targetPosition, Transform parent, object tweenOwner)
    {
        var result = World.Tweens.Sequence();
        result.SetId(tweenOwner);
        if (count <= 0)
            return result;
        var start = Transform.Parent?.GetComponent<Box>() is { } box && Helpers.WorldToScreenPoint(spawnPosition, box, out var point) ? new Vector3(point, 0) : spawnPosition;
        for (var i = 0; i < count; i++)
            Fly(GetParticle(parent).Transform, start, targetPosition, i * Delay);
        result.AppendInterval(Pause);
        return result;
    }

    private SceneObject GetParticle(Transform parent)
    {
        if (!_particles.TryPop(out var particle))
            particle = World.Instantiate(_vfxParticleTemplate, parent);
        particle.SetActive(true);
        particle.Transform.SetParent(parent);
        return particle;
    }

    private void Fly(Transform particle, Vector3 start, Vector3 target, float delay)
    {
        var random = World.Random;
        particle.LocalPosition = start;
        particle.LocalRotation = Vectors.Turn(0, random.Range(0f, 360f), 0);
        particle.GetChild(0).LocalRotation = Vectors.Turn(0, 0, random.Range(-10f, 10f));
        particle.LocalScale = new Vector3(random.Range(1.6f, 2f));
        var (sin, cos) = MathF.SinCos(random.Range(0, MathF.Tau));
        var burst = start + new Vector3(sin, cos, 0) * random.Range(200f, 300f);

        World.Tweens.Sequence()
            .Append(particle.LocalMoveTo(burst, BurstTime).SetEase(Ease.OutExpo))
            .AppendInterval(delay)
            // The flight to the bar is made only now, as it begins where the burst has carried the star.
            .AppendCallback(() => particle.DOFlyTo(target, FlyTime, sin > 0 ? -1 : 1).SetEase(Ease.InOutQuad).SetId(particle).OnCompleted(() => Land(particle)))
            .SetId(particle);
        particle.TurnTo(new Vector3(0, 360, 0), 1, full: true).SetEase(Ease.Linear).SetLoops(-1).SetId(particle);
        particle.ScaleTo(0.5f, FlyTime).SetEase(Ease.InSine).SetDelay(delay + BurstTime).SetId(particle);
    }

    private void Land(Transform particle)
    {
        World.Tweens.Kill(particle);
        SoundFennelger.Instance?.PlaySfx(_landing);
        particle.SceneObject.SetActive(false);
        _particles.Push(particle.SceneObject);
    }
}
