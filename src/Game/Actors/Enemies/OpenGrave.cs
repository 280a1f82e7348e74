using System.Numerics;

namespace Tidemark.Game;

/// <summary>A grave whose dead climb out when the hero comes near. If they stood there all the time, it would look as if the player had forgotten to beat them.</summary>
public sealed class OpenGrave : AIEnemySpawnPoint
{
    private const float WakeDistance = 5.5f;    // metres
    private const float HomeDistance = 1;       // metres
    private const float ClimbTime = 1;          // seconds
    private const float LeastTime = 2;          // seconds after which the dead may lie down again by themselves
    private const float Pause = 4;              // seconds that the grave rests once its enemy is gone
    private const float Depth = 1.4f;           // metres below the hole, where a leap begins
    private const float Height = 1.2f;          // metres above the hole at the top of a leap
    private const float LeapTime = 0.3f;        // seconds up, and as many down

    [Authored] private Transform _hole = null!;
    [Authored] private LimitedResourceReceiver _resourceReceiver = null!;

    private bool IsDisturbed => Location.Instance?.PlayerCharacter is { Health.Value: > 0 } hero && Vector3.Distance(hero.Transform.Position, Transform.Position) < WakeDistance;
    private bool IsNeeded => IsDisturbed || Enemy!.IsBusy || Vector3.Distance(Enemy.Transform.Position, Transform.Position) > HomeDistance;

    protected override void OnCreated() => _resourceReceiver.Full += LieDown;

    protected override void OnStarted() => StartRoutine(Watch());

    private IEnumerator<Wait> Watch()
    {
        var random = new Random((int)World.Clock.UtcNow.Ticks);
        for (var index = 0; ; index++)
        {
            while (!IsDisturbed)
                yield return Wait.Frame;
            CustomVfx.Create(CustomVfxType.FxEnemyRespawn, _hole.Position);
            yield return Wait.Seconds(ClimbTime);
            if (_resourceReceiver.IsFull)
                yield break;
            Create(random, index).Killed += Forget;
            LeapOut(Enemy!.GetComponentInChildren<Animator>()!.Transform);
            yield return Wait.Seconds(LeastTime);
            while (Enemy is not null && IsNeeded)
                yield return Wait.Frame;
            LieDown();
            yield return Wait.Seconds(Pause);
        }
    }

    private void LeapOut(Transform body)
    {
        var (ground, top) = (body.LocalPosition, (body.Position + _hole.Position) / 2 + Height * Vector3.UnitY);
        body.Position = _hole.Position - Depth * Vector3.UnitY;
        World.Tweens.Sequence().Append(body.MoveTo(top, LeapTime).SetEase(Ease.OutQuad)).Append(body.LocalMoveTo(ground, LeapTime).SetEase(Ease.InQuad)).SetTarget(body);
    }

    // The pool may hand this enemy out again, at another place.
    private void Forget(AIEnemy enemy)
    {
        enemy.Killed -= Forget;
        Enemy = null;
    }

    private void LieDown()
    {
        if (Enemy is not { } sleeper)
            return;
        Forget(sleeper);
        CustomVfx.Create(CustomVfxType.FxFirePoof, sleeper.Transform.Position);
        sleeper.Destroy();
    }
}
