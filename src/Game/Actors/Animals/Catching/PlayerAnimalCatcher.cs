using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets the hero catch animals and carry them to a factory, such as a sheepfold. If he needs his hands for something else, they run home.</summary>
public sealed class PlayerAnimalCatcher : BaseTriggerView<AnimalCatchTarget>
{
    private const float TouchReach = 1.7f;                      // metres; the hero must come this near to catch an animal that his mission does not need

    /// <summary>Metres from the hero to the feathers that fly when he drops a hen. Lower down he would hide them from the camera.</summary>
    private static readonly Vector3 OverArms = new(0, 1.6f, -0.5f);

    [Authored] private ResourceCollector _resourceCollector = null!;
    [Authored] private CharacterAnimator _playerAnimator = null!;
    [Authored] private BaseCharacterAttack _meele = null!;
    [Authored] private BaseCharacterAttack _range = null!;
    [Authored] private CharacterToolController _tools = null!;
    [Authored] private PlayerCharacter _playerCharacter = null!;
    [Authored] private HoldingViewHandler _holdingViewHandler = null!;
    [Authored] private SackViewHandler _sackViewHandler = null!;
    [Authored] private MessageInfoHandlerResource _messageInfoHandlerResource = null!;
    [Authored] private float _catchingCooldownTime = 5;         // seconds in which the hero leaves animals alone after dropping them

    private IAnimalViewHandler? _currentViewHandler;
    private float _catchingCooldownTimer;

    /// <summary>The animals that the hero carries, the first caught first.</summary>
    public List<CoughtAnimal> CoughtAnimals { get; } = [];

    public CatchingType GetCatchingState { get; private set; }
    public bool CatcherCanCollect => _catchingCooldownTimer <= 0;

    private static GameSaveData Save => GameSaveData.Current;

    public bool IsAnimalCanBeHunted(AnimalCatchTarget target) => _currentViewHandler?.IsAnimalCanBeCought(target) ?? true;

    /// <summary>Whether a factory has a use for the animal.</summary>
    public static bool HasAnimalActiveFactory(AnimalCatchTarget target) => BaseFarm.GetInstance(target.FarmAnimal.Type) is { HasActiveFactory: true };

    public bool IsCharacterHoldingAnimalOfType(ResourceType type) =>
        GetCatchingState == CatchingType.SingleAnimal && CoughtAnimals.Count > 0 && CoughtAnimals[0].ResourceType == type;

    /// <summary>Whether the sack holds animals of this kind and no others.</summary>
    public bool IsCharacterHoldingSackOfType(ResourceType type) =>
        GetCatchingState == CatchingType.AnimalSack && CoughtAnimals.Count > 0 && CoughtAnimals.TrueForAll(animal => animal.ResourceType == type);

    /// <summary>Puts the animal into the hero's arms or his sack.</summary>
    public void FinishHunt(AnimalCatchTarget target)
    {
        if (GetCatchingState == CatchingType.None)
        {
            GetCatchingState = target.CatchingType;
            _currentViewHandler = GetCatchingState == CatchingType.AnimalSack ? _sackViewHandler : _holdingViewHandler;
        }
        _tools.RemoveTool();
        _currentViewHandler!.AddAnimalView(target);
        Save.IsHoldingAnimal = true;
        _resourceCollector.AnimalInArms = target.GetAnimalResourceType;
        _playerCharacter.UpdateMovementSpeed();
    }

    /// <summary>Removes as many of the carried animals as a factory has taken.</summary>
    public void SendCount(int count) => _currentViewHandler?.RemoveCount(count);

    /// <summary>Takes all animals from the hero, so that his hands are free again.</summary>
    public void SetDefaultState()
    {
        _playerAnimator.DoCharacterAction(CharacterAction.Empty);
        _tools.SelectDefaultTool();
        _currentViewHandler?.ResetView();
        ResetCatchingState();
        _playerCharacter.UpdateMovementSpeed();
    }

    public void ResetCatchingState()
    {
        (_currentViewHandler, GetCatchingState) = (null, CatchingType.None);
        CoughtAnimals.Clear();
        Save.IsHoldingAnimal = false;
        _resourceCollector.AnimalInArms = null;
    }

    protected override void OnStarted()
    {
        ResetCatchingState();
        _resourceCollector.OnCollectingStarted += Drop;
        _resourceCollector.EnterTheBoat += Drop;
        _meele.OnAttackStarted += Drop;
        _range.OnAttackStarted += Drop;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!CatcherCanCollect)
            return;
        // Checked in every tick, as the wool of an animal may grow while the hero waits beside it.
        foreach (var target in Targets)
        {
            if (!target.IsReadyToCollect || !IsAnimalCanBeHunted(target) || !HasAnimalActiveFactory(target) || !HasComeFor(target))
                continue;
            target.BeginHunt(this);
            return;
        }
    }

    // Watches all animals in reach, not only the first: a shorn sheep right before the hero must not keep him from the others.
    protected override bool IsValid(AnimalCatchTarget target) => Active;

    protected override void OnLateUpdate() => _catchingCooldownTimer -= World.Clock.DeltaTime;

    protected override void OnBeginInteraction(AnimalCatchTarget target)
    {
        if (!HasAnimalActiveFactory(target))
            _messageInfoHandlerResource.ShowMessage(target.FarmAnimal.Type);
    }

    protected override void OnEndInteraction(AnimalCatchTarget target) => _messageInfoHandlerResource.HideMessage();

    /// <summary>Whether the hero wants this animal: he stands close to it, or his mission needs what it gives.</summary>
    private bool HasComeFor(AnimalCatchTarget target) =>
        BaseFarm.GetInstance(target.FarmAnimal.Type) is { IsNeeded: true } || Vector3.DistanceSquared(target.Transform.Position, Transform.Position) < TouchReach * TouchReach;

    /// <summary>Puts the carried animals back on their farm, as if they had run home.</summary>
    private void Drop()
    {
        if (GetCatchingState == CatchingType.None)
            return;
        _catchingCooldownTimer = _catchingCooldownTime;
        // Also shows a puff where the hero stands, because the farm may be out of sight.
        CustomVfx.Create(CustomVfxType.FxFirePoof, _playerCharacter.Transform.Position);
        foreach (var animal in CoughtAnimals)
        {
            var place = AnimalFarmManager.Instance?.ClosestPointToFarm(animal.AIAnimalType, _playerCharacter.Transform) ?? _playerCharacter.Transform.Position;
            var home = AIFarmAnimal.Create(animal.AIAnimalType, place, Quaternion.Identity);
            home.TryGrow(growResourceOnStart: true);
            // A whole sack of animals makes only one sound.
            if (ReferenceEquals(animal, CoughtAnimals[0]))
                home.Part(_playerCharacter.Transform.Position + OverArms);
            CustomVfx.Create(CustomVfxType.FxFirePoof, place);
        }
        _messageInfoHandlerResource.TellWhoRanHome(CoughtAnimals[0].AIAnimalType);
        SetDefaultState();
    }
}
