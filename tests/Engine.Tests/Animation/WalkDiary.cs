namespace Tidemark.Engine.Tests.Animation;

public sealed class WalkDiary : StateBehaviour
{
    public string Text { get; private set; } = "";

    protected internal override void OnEnter(Animator animator, StateInfo state) => Text += state.Name + "+ ";
    protected internal override void OnExit(Animator animator, StateInfo state) => Text += state.Name + "- ";
}
