using System.Numerics;

namespace Tidemark.Game;

// How the hero falls, and gets up again.
public sealed partial class PlayerCharacter
{
    private const float FallTime = 1.5f;                // seconds, like all times here
    private const float RestartTime = 2;
    private const float LieTime = 1;
    private const float StandUpTime = 2;
    private const float FeedbackPeriod = 0.25f;
    private const float ReturnTime = 0.6f;              // seconds for the camera to go to where the hero gets up

    private readonly List<Renderer> _shining = [];      // parts of the hero that shine through walls again once he gets up

    private bool _dead;
    private Routine? _deathFeedbackLoop;
    private Vector3? _lostGround;                       // where the ground gave way under the hero; the camera stays there

    /// <summary>Raised when the hero has died and is not revived.</summary>
    public event Action? Killed;

    public event Action? Revived;

    /// <summary>Lets the hero fall and lie there, whether he has died or was only knocked down.</summary>
    /// <param name="holdHealth">Whether the hero can still be hurt.</param>
    public void FakeDeath(bool holdHealth, bool feedbackLoop)
    {
        _agent.Enabled = false;
        if (!holdHealth)
            LeaveTheLiving();
        _animator.DoCharacterAction(CharacterAction.Death);
        _moveDirection = Vector3.Zero;
        StopFighting();
        _walkVfx?.SetActive(false);
        if (feedbackLoop)
            StartDeathFeedbackLoop();
    }

    /// <summary>Lets the hero fall where the ground gives way under him.</summary>
    public void FallFreely()
    {
        _lostGround = Transform.Position;
        FakeDeath(holdHealth: false, feedbackLoop: true);
        _rigidbody.IsKinematic = false;
        // If the hero were seen through the ground beside him, he would seem to lie on it.
        _shining.AddRange(GetComponentsInChildren<Renderer>(includeInactive: true).Where(static part => part.ShinesThrough));
        _shining.ForEach(static part => part.ShinesThrough = false);
    }

    /// <summary>Knocks the hero down for a moment.</summary>
    public Routine FakeDeathAndAlive() => StartRoutine(KnockDownRoutine());

    /// <summary>Lets the hero go down with his boat.</summary>
    public void BoatDeath()
    {
        _agent.Enabled = false;
        LeaveTheLiving();
        StopFighting();
    }

    public void StartDeathFeedbackLoop()
    {
        if (_deathFeedbackLoop is not { IsRunning: true })
            _deathFeedbackLoop = StartRoutine(FeedbackRoutine());
    }

    public void StopDeathFeedbackLoop() => _deathFeedbackLoop?.Stop();

    private void OnHealthKilled(DamageSource? attacker, bool respawnAtNearestPoint)
    {
        if (_dead)
            return;
        _dead = true;
        AnalyticsHelper.TrackPlayerKill(attacker?.AttackerId ?? DamageSource.UnknownKiller);
        foreach (var screen in UIScreenLayout.Screens.OfType<IGameplayScreen>().ToList())
            screen.Close();
        FakeDeath(holdHealth: false, feedbackLoop: false);
        StartRoutine(DeathRoutine(respawnAtNearestPoint));
    }

    private IEnumerator<Wait> DeathRoutine(bool respawnAtNearestPoint)
    {
        yield return Wait.Seconds(FallTime);
        if (GameSettings.Instance is not { AllowExtraLife: true } settings)
        {
            Die();
            yield break;
        }
        RevivePlayerScreen.Show(new RevivePlayerScreen.Parameters(settings.ExtraLifeOfferTimer), result =>
        {
            if (!this.IsAlive())
                return;
            if (result is { OfferTaken: true })
                Revive(respawnAtNearestPoint);
            else
                Die();
        });
    }

    private void Revive(bool atNearestPoint)
    {
        if (atNearestPoint && Helpers.GetNearest(Transform, PlayerCharacterRespawnPoint.GetInstances()) is { } point)
            _agent.Warp(point.Transform.Position);
        _characterHealth.FullHeal();
        FakeRevive();
        if (atNearestPoint)
            GameplayCamera.Instance?.Rejoin(this, ReturnTime);
        CustomVfx.Create(CustomVfxType.FxHeal, Transform.Position + 2 * Vector3.UnitY);
        Revived?.Invoke();
    }

    /// <summary>Ends the hero's visit to this level. A cave keeps its state, and a part of his goods lies there for his next visit.</summary>
    private void Die()
    {
        if (CaveEnemySet.Instance is { } cave)
        {
            cave.StoreHealthCondition();
            cave.DropPlayerResources(_resourceCollector.ResourceStorage, "save_after_kill");
        }
        CaveResourceEmitter.StoreStateAll();
        StartRoutine(RestartRoutine());
    }

    private IEnumerator<Wait> RestartRoutine()
    {
        Killed?.Invoke();
        yield return Wait.Seconds(RestartTime);
        GameSaveData.Current.ResetCurrentIslandPosition();
        GameManager.Instance?.RestartLevel(showTransition: true);
    }

    /// <summary>Lets the hero get up, whatever has laid him down.</summary>
    private void FakeRevive()
    {
        _agent.Enabled = true;
        _rigidbody.IsKinematic = true;
        _characterCollider.Enabled = true;
        _characterHealth.Enabled = true;
        _animator.DoCharacterAction(_fisherState ? CharacterAction.Swimming : _characterPetController.CharacterPet?.MountAction ?? CharacterAction.Walking);
        _characterAttackTriggerSet?.SceneObject.SetActive(true);
        foreach (var attack in _attacks)
            attack.DisableAttack = false;
        _walkVfx?.SetActive(true);
        _dead = false;
        _lostGround = null;
        _shining.ForEach(static part => part.ShinesThrough = true);
        _shining.Clear();
        StopDeathFeedbackLoop();
        FollowStick();
    }

    /// <summary>Takes the fallen hero out of all areas, so that he pays no site, fells no tree and is not hurt.</summary>
    private void LeaveTheLiving()
    {
        _characterCollider.Enabled = false;
        _characterHealth.Enabled = false;
        _characterHealth.HidewHealthBar();          // the last blow has shown the bar again
        _resourceCollector.LeaveAreas();
        Disabled?.Invoke(this);
    }

    private void StopFighting()
    {
        _characterAttackTriggerSet?.SceneObject.SetActive(false);
        foreach (var attack in _attacks)
            attack.DisableAttack = true;
    }

    private IEnumerator<Wait> KnockDownRoutine()
    {
        FakeDeath(holdHealth: true, feedbackLoop: false);
        yield return Wait.Seconds(LieTime);
        _animator.DoCharacterAction(CharacterAction.RiseUp);
        yield return Wait.Seconds(StandUpTime);
        FakeRevive();
    }

    private IEnumerator<Wait> FeedbackRoutine()
    {
        while (true)
        {
            FeedbacksLibrary.Instance?.DeathLoop.Play();
            yield return Wait.Seconds(FeedbackPeriod);
        }
    }
}
