using System.Numerics;

namespace Tidemark.Game;

/// <summary>A round mark below an enemy, as wide as his reach. A disc grows in it until the blow falls.</summary>
public sealed class EnemyAimCircle : EnemyAimShape
{
    [Authored] private Transform _explosionIndicator = null!;           // two metres wide, like the disc
    [Authored] private Transform _explosionIndicatorDot = null!;
    [Authored] private CharacterHealthTrigger? _attackTrigger;          // the one above unless content names another

    public override void Enable(bool value)
    {
        if (value)
            Transform.LocalScale = new Vector3((_attackTrigger ??= GetComponentInParent<CharacterHealthTrigger>())?.Radius ?? 1);
        _explosionIndicator.SceneObject.SetActive(value);
    }

    public override IEnumerator<Wait> BeginAttack(float time)
    {
        Enable(true);
        for (var t = 0f; t < 1;)
        {
            t += World.Clock.DeltaTime / time;
            _explosionIndicatorDot.LocalScale = new Vector3(Math.Min(t, 1));
            yield return Wait.Frame;
        }
        Enable(false);
    }

    protected override void OnEnabled() => Enable(false);
}
