using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// Its dead climb out when somebody comes near, one after the other, and lie down again when he has gone or the lid is paid.
/// Whoever stood there all the time would be taken for a foe that was forgotten.
/// </summary>
public sealed class OpenGrave : AIEnemySpawnPoint
{
    private const float Hearing = 5.5f;         // metres; whoever climbs out sees as far
    private const float Home = 1;               // metres
    private const float ClimbTime = 1;          // seconds, like the next
    private const float LeastTime = 2;
    private const float Pause = 4;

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
            CustomVfx.Create(CustomVfxType.FxEnemyRespawn, Transform.Position);
            yield return Wait.Seconds(ClimbTime);
            if (_resourceReceiver.IsFull)
                yield break;
            Create(random, index).Killed += Forget;
            yield return Wait.Seconds(LeastTime);
            while (Enemy is not null && IsNeeded)
                yield return Wait.Frame;
            LieDown();
            yield return Wait.Seconds(Pause);
        }
    }

    // The pool may send him elsewhere.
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
