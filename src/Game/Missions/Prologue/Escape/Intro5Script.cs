namespace Tidemark.Game;

/// <summary>The pier in the storm: the king sails away with the princess, and the hero goes after him in a boat that does not get far.</summary>
public sealed partial class Intro5Script : BaseIntroScript
{
    private const float ShipViewTime = 2;                   // seconds

    [Authored] private Intro5PirateShip _pirateShip = null!;
    [Authored] private Transform _pirateShipTarget = null!;
    [Authored] private List<Intro5Tentacle> _intro5Tentacles = [];
    [Authored] private IntroNPCOctopulusWithPrincess _octopulusWithPrincess = null!;
    [Authored] private PlayerActionTrigger _playerActionTrigger = null!;
    [Authored] private PlayerActionTrigger _playerToShipActionTrigger = null!;
    [Authored] private PlayerBoatActionTrigger _playerBoatActionTrigger = null!;
    [Authored] private IntroCrackedBoat _crackedBoat = null!;
    [Authored] private PlayerBoat _boat = null!;
    [Authored] private SceneObject _pigAboard = null!;

    private HintArrow? _hintArrow;

    protected override void OnCreated()
    {
        base.OnCreated();
        _playerActionTrigger.Triggered += _ =>
        {
            _octopulusWithPrincess.Go();
            StartRoutine(FocusTargetCoroutine(_pirateShip.Transform, ShipViewTime));
        };
        _playerToShipActionTrigger.Triggered += _ =>
        {
            _pirateShip.SetDestination(_pirateShipTarget);
            _hintArrow ??= HintArrow.Create(_boat.Transform.Position);
        };
        _boat.PlayerGotOnBoat += () =>
        {
            _hintArrow?.Destroy();
            _hintArrow = null;
            _pigAboard.SetActive(Location.Instance?.PlayerCharacter is { IsOnPet: true });
            FinishTask();
            // Where the boat touches this trigger, the player can no longer steer it, and the tentacles come.
            _playerBoatActionTrigger.SceneObject.SetActive(true);
        };
        _playerBoatActionTrigger.Triggered += boat => StartRoutine(Finish(boat));
        _playerBoatActionTrigger.SceneObject.SetActive(false);
    }

    protected override IEnumerator<Wait> ScriptCoroutine()
    {
        yield return Wait.Frame;
    }
}
