namespace Tidemark.Game;

/// <summary>Marks the task card as idle while it has no way to show, so that keys do not first lead the player to a card that does nothing.</summary>
public sealed class TaskTip : Component, IFocusHint
{
    private TaskCard _card = null!;

    public FocusRole Role => _card.HasWay ? FocusRole.None : FocusRole.Idle;

    protected override void OnCreated() => _card = GetComponentInParent<TaskCard>(includeInactive: true)!;
}
