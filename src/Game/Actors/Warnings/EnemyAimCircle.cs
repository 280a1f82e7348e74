using System.Numerics;

namespace Tidemark.Game;

/// <summary>A mark below an enemy, as wide as his reach: a ring, or a fan that points where he will strike.</summary>
public sealed class EnemyAimCircle : EnemyAimShape
{
    [Authored] private bool _isFan;
    [Authored] private Transform _explosionIndicator = null!;           // two metres wide, so that a scale of 3 shows a reach of 3 metres
    [Authored] private Transform _explosionIndicatorDot = null!;
    [Authored] private CharacterHealthTrigger? _attackTrigger;          // if null, found among the parents

    public override void Enable(bool value)
    {
        if (value)
            Transform.LocalScale = new Vector3((_attackTrigger ??= GetComponentInParent<CharacterHealthTrigger>())?.Radius ?? 1);
        _explosionIndicator.SceneObject.SetActive(value);
    }

    public override IEnumerator<Wait> BeginAttack(float time)
    {
        Enable(true);
        var way = FindWay();
        for (var t = 0f; t < 1;)
        {
            // The enemy is still turning to his target, and would turn the mark with him.
            if (_isFan)
                Transform.Rotation = way;
            t += World.Clock.DeltaTime / time;
            _explosionIndicatorDot.LocalScale = new Vector3(Math.Min(t, 1));
            yield return Wait.Frame;
        }
        Enable(false);
    }

    protected override void OnEnabled() => Enable(false);

    private Quaternion FindWay() =>
        _isFan && GetComponentInParent<CharacterHealthTriggerTarget>() is { Targets: [var target, ..] }
        && Vectors.TryLook((target.Transform.Position - Transform.Position) with { Y = 0 }, Vector3.UnitY, out var way) ? way : Transform.Rotation;
}
