namespace Tidemark.Game;

/// <summary>Is done when the player comes to the island the next time, from wherever. Whoever stays for long is led to his bed.</summary>
public sealed class NextVisitMissionCondition : MissionCondition
{
    private const float StayTime = 75;                      // seconds without an arrow
    private const string Begun = "_begun";

    private IslandMissionLink? _visit;
    private bool _isLate;

    public override Transform? GetCameraFocus(Transform? defaultTarget) => _isLate ? GetCameraFocusByName("Home") ?? defaultTarget : null;

    protected override void OnInitialize()
    {
        // In a cave or a house, or still in the same visit.
        if (Link is null || Link == _visit)
            return;
        _visit = Link;
        var mark = TutorialId + Begun;
        if (Save.GetTutorialStateValue(mark) > 0)
        {
            CurrentValue = TargetValue;
            return;
        }
        Save.SetTutorialStateValue(mark, 1);
        this.Delayed(ShowBed, StayTime);
    }

    protected override void OnDeInitialize() { }

    private void ShowBed()
    {
        _isLate = true;
        if (Initialized && Link.IsAlive())
            UpdateHintArrow();
    }
}
