namespace Tidemark.Game;

/// <summary>Marks the task card as idle while a press would do nothing, so that keys do not lead to the card first.</summary>
public sealed class TaskTip : Component, IFocusHint
{
    private TaskCard _card = null!;

    public FocusRole Role => _card.HasWay ? FocusRole.None : FocusRole.Idle;

    protected override void OnCreated() => _card = GetComponentInParent<TaskCard>(includeInactive: true)!;
}
