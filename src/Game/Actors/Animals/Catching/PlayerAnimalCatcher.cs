using System.Numerics;

namespace Tidemark.Game;

/// <summary>The hero's reach for animals. What he catches he carries, until he needs his hands for something else.</summary>
public sealed class PlayerAnimalCatcher : BaseTriggerView<AnimalCatchTarget>
{
    private const float TouchReach = 1.7f;                      // metres to one that nothing asks for

    private static readonly Vector3 OverArms = new(0, 1.6f, -0.5f);     // metres; lower, he would hide it

    [Authored] private ResourceCollector _resourceCollector = null!;
    [Authored] private CharacterAnimator _playerAnimator = null!;
    [Authored] private BaseCharacterAttack _meele = null!;
    [Authored] private BaseCharacterAttack _range = null!;
    [Authored] private CharacterToolController _tools = null!;
    [Authored] private PlayerCharacter _playerCharacter = null!;
    [Authored] private HoldingViewHandler _holdingViewHandler = null!;
    [Authored] private SackViewHandler _sackViewHandler = null!;
    [Authored] private MessageInfoHandlerResource _messageInfoHandlerResource = null!;
    [Authored] private float _catchingCooldownTime = 5;         // seconds in which he leaves animals alone after dropping them

    private IAnimalViewHandler? _currentViewHandler;
    private float _catchingCooldownTimer;

    /// <summary>In the order in which he caught them.</summary>
    public List<CoughtAnimal> CoughtAnimals { get; } = [];

    public CatchingType GetCatchingState { get; private set; }
    public bool CatcherCanCollect => _catchingCooldownTimer <= 0;

    private static GameSaveData Save => GameSaveData.Current;

    public bool IsAnimalCanBeHunted(AnimalCatchTarget target) => _currentViewHandler?.IsAnimalCanBeCought(target) ?? true;

    /// <summary>Whether there is anywhere to bring it.</summary>
    public static bool HasAnimalActiveFactory(AnimalCatchTarget target) => BaseFarm.GetInstance(target.FarmAnimal.Type) is { HasActiveFactory: true };

    public bool IsCharacterHoldingAnimalOfType(ResourceType type) =>
        GetCatchingState == CatchingType.SingleAnimal && CoughtAnimals.Count > 0 && CoughtAnimals[0].ResourceType == type;

    /// <summary>Whether the sack holds such animals and no others.</summary>
    public bool IsCharacterHoldingSackOfType(ResourceType type) =>
        GetCatchingState == CatchingType.AnimalSack && CoughtAnimals.Count > 0 && CoughtAnimals.TrueForAll(animal => animal.ResourceType == type);

    /// <summary>He takes the animal up.</summary>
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

    /// <summary>So many were taken from him.</summary>
    public void SendCount(int count) => _currentViewHandler?.RemoveCount(count);

    /// <summary>His hands are free again.</summary>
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
        // Who waits beside an animal gets it as soon as it has grown.
        foreach (var target in Targets)
        {
            if (!target.IsReadyToCollect || !IsAnimalCanBeHunted(target) || !HasAnimalActiveFactory(target) || !HasComeFor(target))
                continue;
            target.BeginHunt(this);
            return;
        }
    }

    // A shorn one before him must not hide the others.
    protected override bool IsValid(AnimalCatchTarget target) => Active;

    protected override void OnLateUpdate() => _catchingCooldownTimer -= World.Clock.DeltaTime;

    protected override void OnBeginInteraction(AnimalCatchTarget target)
    {
        if (!HasAnimalActiveFactory(target))
            _messageInfoHandlerResource.ShowMessage(target.FarmAnimal.Type);
    }

    protected override void OnEndInteraction(AnimalCatchTarget target) => _messageInfoHandlerResource.HideMessage();

    /// <summary>One that his task lacks he takes as far away as a tree, before it runs from him: seen from above, he stands beside it.</summary>
    private bool HasComeFor(AnimalCatchTarget target) =>
        BaseFarm.GetInstance(target.FarmAnimal.Type) is { IsNeeded: true } || Vector3.DistanceSquared(target.Transform.Position, Transform.Position) < TouchReach * TouchReach;

    /// <summary>They run back to their farm.</summary>
    private void Drop()
    {
        if (GetCatchingState == CatchingType.None)
            return;
        _catchingCooldownTimer = _catchingCooldownTime;
        // The farm may be out of sight.
        CustomVfx.Create(CustomVfxType.FxFirePoof, _playerCharacter.Transform.Position);
        foreach (var animal in CoughtAnimals)
        {
            var place = AnimalFarmManager.Instance?.ClosestPointToFarm(animal.AIAnimalType, _playerCharacter.Transform) ?? _playerCharacter.Transform.Position;
            var home = AIFarmAnimal.Create(animal.AIAnimalType, place, Quaternion.Identity);
            home.TryGrow(growResourceOnStart: true);
            // A whole sack speaks with one voice.
            if (animal == CoughtAnimals[0])
                home.Part(_playerCharacter.Transform.Position + OverArms);
            CustomVfx.Create(CustomVfxType.FxFirePoof, place);
        }
        _messageInfoHandlerResource.TellWhoRanHome(CoughtAnimals[0].AIAnimalType);
        SetDefaultState();
    }
}
