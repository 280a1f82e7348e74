namespace Tidemark.Game;

/// <summary>A text that somebody or something on the island can say.</summary>
public sealed class MessageHandler : Component
{
    private const float ReadingTime = 3;                // seconds

    [Authored] private string _text = "";
    [Authored] private Transform? _anchor;
    [Authored] private bool _isTaskOwner;

    /// <summary>The text key.</summary>
    public string Text { get => _text; set => _text = value; }

    public Transform? Anchor { get => _anchor; set => _anchor = value; }

    /// <summary>Only its mission lets it speak.</summary>
    public bool IsTaskOwner { get => _isTaskOwner; set => _isTaskOwner = value; }

    /// <param name="callback">Called when the text is gone; never without a text.</param>
    public void ShowMassage(Action? callback = null)
    {
        if (_text.Length == 0)
            return;
        var message = MessageInfo.Create(MessageInfoType.Base, _anchor, new MessageInfoData { NameKey = _text });
        World.Tweens.Sequence().AppendInterval(ReadingTime).AppendCallback(() =>
        {
            message.HideAndDestroy();
            callback?.Invoke();
        }).SetId(this);
    }
}
