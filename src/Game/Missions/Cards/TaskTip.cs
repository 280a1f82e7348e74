namespace Tidemark.Game;

/// <summary>Marks the task card as idle while it has no way to show, so that a player with keys instead of the mouse does not start there.</summary>
public sealed class TaskTip : Component, IFocusHint
{
    private TaskCard _card = null!;

    public FocusRole Role => _card.HasWay ? FocusRole.None : FocusRole.Idle;

    protected override void OnCreated() => _card = GetComponentInParent<TaskCard>(includeInactive: true)!;
}
