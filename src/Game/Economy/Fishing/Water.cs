namespace Tidemark.Game;

/// <summary>Water in which the hero can swim once he has learned it.</summary>
public sealed class Water : BehaviourTrigger<PlayerCharacter>
{
    [Authored(IsMain = true)] private NavObstacle _obstacle = null!;

    private CharacterPetSpawnPointId _currentPet = CharacterPetSpawnPointId.None; // the pet on which the hero came to the water
    private GameplayData? _followed;

    /// <summary>Whether the hero cannot go into the water.</summary>
    public bool Locked { get => _obstacle.Enabled; set => _obstacle.Enabled = value; }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _followed = GameplayData.Instance;
        _followed?.SwimmingTool.Subscribe(OnSwimmingToolChanged);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (_followed.IsAlive())
            _followed.SwimmingTool.Unsubscribe(OnSwimmingToolChanged);
        _followed = null;
    }

    protected override void OnBeginInteraction(PlayerCharacter target)
    {
        if (Locked)
        {
            target.ResourceCollector.MessageInfoHandlerResource?.ShowMessage(UpgradeType.SwimmingTool, 1);
            return;
        }
        target.FisherState = true;
        if (!target.IsOnPet)
            return;
        _currentPet = target.GetCurrentPet();
        target.SelectPet(CharacterPetSpawnPointId.None);
    }

    protected override void OnEndInteraction(PlayerCharacter target)
    {
        if (Locked)
        {
            target.ResourceCollector.MessageInfoHandlerResource?.HideMessage();
            return;
        }
        target.FisherState = false;
        if (_currentPet != CharacterPetSpawnPointId.None && CharacterPetOfferController.Instance?.HasActive(_currentPet) == true)
            target.SelectPet(_currentPet);
        _currentPet = CharacterPetSpawnPointId.None;
    }

    private void OnSwimmingToolChanged(float value) => Locked = value <= 0;
}
