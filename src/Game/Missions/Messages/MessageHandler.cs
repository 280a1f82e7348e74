namespace Tidemark.Game;

/// <summary>A text that somebody or something on the island can say.</summary>
public sealed class MessageHandler : Component
{
    [Authored] private string _text = "";
    [Authored] private Transform? _anchor;
    [Authored] private bool _isTaskOwner;

    /// <summary>The text key.</summary>
    public string Text { get => _text; set => _text = value; }

    public Transform? Anchor { get => _anchor; set => _anchor = value; }

    /// <summary>Only its mission lets it speak.</summary>
    public bool IsTaskOwner { get => _isTaskOwner; set => _isTaskOwner = value; }

    /// <summary>Says it until the player moves on.</summary>
    /// <param name="callback">Called then; never without a text.</param>
    public void ShowMassage(Action? callback = null)
    {
        if (_text.Length == 0)
            return;
        var (message, stick) = (Message.Create(_anchor, _text), Joystick.Instance);
        stick?.Moved += OnMoved;

        void OnMoved()
        {
            stick.Moved -= OnMoved;
            message.HideAndDestroy();
            callback?.Invoke();
        }
    }
}
