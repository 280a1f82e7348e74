using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// A grave whose dead climb out when the hero comes near, one after the other, and lie down again when he has gone or has paid for the lid.
/// A foe who stood there all the time would look as if the player had forgotten to beat him.
/// </summary>
public sealed class OpenGrave : AIEnemySpawnPoint
{
    private const float Hearing = 5.5f;         // metres from which the hero wakes the dead; once out, they see as far
    private const float Home = 1;               // metres; when the hero has gone, the dead walk back so near to their grave before they lie down
    private const float ClimbTime = 1;          // seconds
    private const float LeastTime = 2;          // seconds that the dead stay out at least, unless the lid is paid
    private const float Pause = 4;              // seconds between two of the dead
    private const float Depth = 1.4f;           // metres below the hole, where a leap begins
    private const float Height = 1.2f;          // metres above the hole at the top of a leap
    private const float LeapTime = 0.3f;        // seconds up, and as many down

    [Authored] private Transform _hole = null!;
    [Authored] private LimitedResourceReceiver _resourceReceiver = null!;

    private bool IsDisturbed => Location.Instance?.PlayerCharacter is { Health.Value: > 0 } hero && Vector3.Distance(hero.Transform.Position, Transform.Position) < Hearing;
    private bool IsNeeded => IsDisturbed || Enemy!.IsBusy || Vector3.Distance(Enemy.Transform.Position, Transform.Position) > Home;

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

    /// <summary>Lets the body leap over the edge of the hole, onto the grass beside it.</summary>
    private void LeapOut(Transform body)
    {
        var (ground, top) = (body.LocalPosition, (body.Position + _hole.Position) / 2 + Height * Vector3.UnitY);
        body.Position = _hole.Position - Depth * Vector3.UnitY;
        World.Tweens.Sequence().Append(body.MoveTo(top, LeapTime).SetEase(Ease.OutQuad)).Append(body.LocalMoveTo(ground, LeapTime).SetEase(Ease.InQuad)).SetTarget(body);
    }

    // Forgets an enemy that has fallen or lain down, because the pool may send it elsewhere.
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
