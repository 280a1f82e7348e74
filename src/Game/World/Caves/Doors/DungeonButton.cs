namespace Tidemark.Game;

/// <summary>A stone in the floor that goes down under the hero.</summary>
public sealed class DungeonButton : DungeonButtonBase
{
    [Authored] private DungeonButtonView _view = null!;
    [Authored] private PlayerTrigger _trigger = null!;
    [Authored] private bool _hold;                          // the button stays down when the hero leaves it

    public void Press(bool pressed)
    {
        if (pressed == Pressed || !pressed && _hold)
            return;
        Pressed = pressed;
        _view.Press(pressed);
        FeedbacksLibrary.Instance?.DoorButton.Play();
    }

    protected override void OnCreated()
    {
        Press(false);
        _trigger.Triggered += Press;
    }
}
