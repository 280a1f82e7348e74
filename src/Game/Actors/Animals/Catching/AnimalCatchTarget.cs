namespace Tidemark.Game;

/// <summary>The part of an animal by which the hero catches it.</summary>
public sealed class AnimalCatchTarget : Component, ITriggerTarget
{
    private const float FlashHeight = 2;
    private const float FlashPace = 8;                  // radians a second
    private const float StrongestFlash = 0.15f;         // from 0 to 1; with a stronger flash the animal would look as if it had been hit

    [Authored] private ResourceType _animalResourceType;            // the animal itself, which counts as goods when the hero brings it to a factory
    [Authored] private CatchingType _catchingType;
    [Authored] private AIBaseAnimal _farmAnimal = null!;
    [Authored] private Renderer? _meshRenderer;                     // flashes during the cooldown, in which nobody can catch the animal
    [Authored] private Color _flashColor = Color.White;
    [Authored(Names = typeof(EffectNames))] private CustomVfxType _catchVfx = CustomVfxType.FxFirePoof;

    private Routine? _cooldown;

    public event Action<ITriggerTarget>? Disabled;

    public ResourceType GetAnimalResourceType => _animalResourceType;
    public CatchingType CatchingType => _catchingType;
    public AIBaseAnimal FarmAnimal => _farmAnimal;

    /// <summary>Whether the animal's wool has grown; true for an animal without wool.</summary>
    public bool IsGrown { get; set; } = true;

    public bool IsReadyToCollect => IsGrown && _cooldown is not { IsRunning: true };

    public void BeginHunt(PlayerAnimalCatcher hunter)
    {
        var place = Transform.Position;
        hunter.FinishHunt(this);
        FeedbacksLibrary.Instance?.GetAnimal.Play();
        CustomVfx.Create(_catchVfx, place);
        _farmAnimal.Destroy();
    }

    /// <summary>Lets nobody catch the animal for a while.</summary>
    public void ReadyToCollectCooldown()
    {
        _cooldown?.Stop();
        _cooldown = StartRoutine(ReadyToCollectCooldownRoutine());
    }

    /// <param name="t">How much of the colour the animal takes on: 0 for none, at most <see cref="StrongestFlash"/>.</param>
    public void SetFlash(float t, Color color)
    {
        if (_meshRenderer is null)
            return;
        for (var slot = 0; slot < _meshRenderer.Materials.Count; slot++)
        {
            _meshRenderer.SetOverride(slot, PropertyId.ColorToLerp, color);
            _meshRenderer.SetOverride(slot, PropertyId.LerpValue, Math.Clamp(t, 0, StrongestFlash));
        }
    }

    protected override void OnEnabled() => _meshRenderer?.ClearOverrides();

    protected override void OnDisabled()
    {
        _cooldown?.Stop();
        Disabled?.Invoke(this);
    }

    private IEnumerator<Wait> ReadyToCollectCooldownRoutine()
    {
        for (var t = 0f; t < GameSettings.Instance.AnimalCatchCooldownTime; t += World.Clock.DeltaTime)
        {
            SetFlash(FlashHeight * MathF.Sin(FlashPace * t), _flashColor);
            yield return Wait.Frame;
        }
        _meshRenderer?.ClearOverrides();
    }
}
