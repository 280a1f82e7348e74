using System.Numerics;

namespace Tidemark.Game;

/// <summary>A fountain that can heal the hero once on each visit to the level.</summary>
public sealed class HealingFountain : SimpleCharacterHealthTrigger
{
    private const float Scratched = 0.7f;           // share of full health above which the hero has only a scratch

    // Where the timer hangs, so that it does not hide the hero.
    private static readonly Vector3 AboveBowl = new(0, 2.7f, 0);
    private static readonly Vector3 BeforeBowl = new(0, 0.8f, -1.9f);

    [Authored] private Vfx? _idleVfx;
    [Authored] private Vfx? _activationVfx;
    [Authored] private SceneObject? _water;         // hidden once the fountain has healed, so that nobody waits there in vain
    [Authored] private ResourceReviveTimer _timer = null!;
    [Authored] private MessageHandler? _dryRemark;  // tells a wounded hero that the fountain is dry

    private bool _used;
    private bool _isToldDry;
    private Routine? _interactionRoutine;
    private HealingFountainButton? _button;

    public static float DelayTime => GameSettings.Instance.HealingFountainTimer;
    public static bool UseRewarderVideo => GameSettings.Instance.HealingFountainForVideo && (HealingFountainUsedInLocation || !GameSettings.Instance.FirstHealingFountainForFree);
    public static bool HealingFountainUsedInLocation { get => Location.Instance is { HealingFountainUsed: true }; set => Location.Instance?.HealingFountainUsed = value; }

    /// <summary>Whether the fountain can heal this character now.</summary>
    public bool Serves(CharacterHealth health) => !_used && Targets.Contains(health);

    public void Heal(CharacterHealth health)
    {
        _idleVfx?.SceneObject.SetActive(false);
        _activationVfx?.Play();
        _water?.SetActive(false);
        health.Heal(1);
        HideHealButton();
        _used = true;
        HealingFountainUsedInLocation = true;
    }

    public void ShowTimer() => _timer.ShowTimer();
    public void HideTimer() => _timer.HideTimer();

    public void ShowHealButton(CharacterHealth health) => _button ??= HealingFountainButton.Create(Transform, () => Heal(health));

    public void HideHealButton()
    {
        _button?.HideAndDestroy();
        _button = null;
    }

    protected override void OnCreated() => HideTimer();

    protected override void OnBeginInteraction(CharacterHealth target)
    {
        if (_used)
            _interactionRoutine = StartRoutine(TellDry(target));
        else if (UseRewarderVideo)
            ShowHealButton(target);
        else
            _interactionRoutine = StartRoutine(RestRoutine(target));
    }

    protected override void OnEndInteraction(CharacterHealth target)
    {
        _interactionRoutine?.Stop();
        if (_used)
            return;
        HideHealButton();
        HideTimer();
    }

    /// <summary>Whether the hero wants to be healed. The fountain heals only once, so a hero with a mere scratch has to rest there first.</summary>
    private static bool Needs(CharacterHealth health) => !health.IsHealthFull()
        && (health.Value < Scratched * health.InitialValue || Location.Instance?.PlayerCharacter?.ResourceCollector.RestTime > Intent.Waiting);

    private IEnumerator<Wait> RestRoutine(CharacterHealth health)
    {
        yield return Wait.Until(() => Needs(health));
        _timer.Transform.Position = Transform.Position + (health.Transform.Position.Z > Transform.Position.Z ? BeforeBowl : AboveBowl);
        ShowTimer();
        for (var progress = 0f; progress < 1 && DelayTime > 0;)
        {
            _timer.Progress = progress;
            yield return Wait.Frame;
            progress += World.Clock.DeltaTime / DelayTime;
        }
        HideTimer();
        Heal(health);
        yield return Wait.For(TellDry(health));
    }

    private IEnumerator<Wait> TellDry(CharacterHealth health)
    {
        yield return Wait.Until(() => Needs(health));
        if (!_isToldDry)
            _dryRemark?.ShowMassage();
        _isToldDry = true;
    }
}
