namespace Tidemark.Game;

/// <summary>Keeps the focus frame from beginning on the task card while the card has no way to show.</summary>
public sealed class TaskTip : Component, IFocusHint
{
    private TaskCard _card = null!;

    public FocusRole Role => _card.HasWay ? FocusRole.None : FocusRole.Idle;

    protected override void OnCreated() => _card = GetComponentInParent<TaskCard>(includeInactive: true)!;
}
