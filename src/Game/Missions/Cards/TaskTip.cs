namespace Tidemark.Game;

/// <summary>Keeps the keyboard focus from beginning at the task card while a press on the card would do nothing.</summary>
public sealed class TaskTip : Component, IFocusHint
{
    private TaskCard _card = null!;

    public FocusRole Role => _card.HasWay ? FocusRole.None : FocusRole.Idle;

    protected override void OnCreated() => _card = GetComponentInParent<TaskCard>(includeInactive: true)!;
}
