namespace Tidemark.Game;

/// <summary>Where the hero stands when he comes to a level for the first time.</summary>
public sealed class PlayerCharacterSpawnPoint : BehaviourTrigger<PlayerCharacter>
{
    [Authored] private bool _fixedPosition;             // the hero starts here on every visit
    [Authored] private Transform? _arrivalPoint;
    [Authored] private bool _savePositionInZone;        // once the hero was in this area, he comes back here

    public bool FixedPosition => _fixedPosition;

    /// <summary>Where the sea leaves the hero when the story begins.</summary>
    public Transform? ArrivalPoint => _arrivalPoint;

    protected override bool IsValid(PlayerCharacter target) => _savePositionInZone;
    protected override void OnBeginInteraction(PlayerCharacter target) => GameSaveData.Current.SetCurrentPosition(Transform.Position);
}
