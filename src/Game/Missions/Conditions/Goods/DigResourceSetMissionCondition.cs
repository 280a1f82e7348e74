namespace Tidemark.Game;

/// <summary>Asks for goods that lie in holes.</summary>
public class DigResourceSetMissionCondition : CollectResourceSetMissionCondition
{
    private readonly DigHoleMissionLogic _logic = new();

    public override Transform? GetCameraFocus(Transform? defaultTarget) => defaultTarget ?? _logic.GetTargetHole();

    protected override void OnInitialize()
    {
        _logic.TargetHoleDug += UpdateHintArrow;
        base.OnInitialize();
    }

    protected override void OnDeInitialize()
    {
        _logic.TargetHoleDug -= UpdateHintArrow;
        _logic.Stop();
        base.OnDeInitialize();
    }
}
