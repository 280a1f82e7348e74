using System.Numerics;

namespace Tidemark.Game;

/// <summary>A list of chat messages, which scrolls to each new one.</summary>
public sealed class ChatLog : Component
{
    private const float Tolerance = 1;              // units

    [Authored] private ChatMessage _messageTemplate = null!;
    [Authored] private ScrollView _scrollRect = null!;
    [Authored] private Color _leftMessageBackgroundColor = Color.White;
    [Authored] private Color _leftMessageTextColor = Color.Black;
    [Authored] private Color _rightMessageBackgroundColor = Color.White;
    [Authored] private Color _rightMessageTextColor = Color.Black;

    private Box Content => _scrollRect.Content;

    public void PostMessage(string message, Sprite? icon, ChatMessage.Orientation orientation, bool animate)
    {
        var line = World.Instantiate(_messageTemplate, Content.Transform);
        line.SceneObject.SetActive(true);
        line.Icon = icon;
        line.Text = message;
        line.MessageOrientation = orientation;
        if (animate)
            line.PreShow();
        var isRight = orientation == ChatMessage.Orientation.Right;
        line.BackgroundColor = isRight ? _rightMessageBackgroundColor : _leftMessageBackgroundColor;
        line.TextColor = isRight ? _rightMessageTextColor : _leftMessageTextColor;
        // A text with fixed line breaks shrinks until its longest line fits. Any other text wraps by itself.
        if (message.Contains('\n'))
            line.FitText();
        if (animate)
            line.Show();
        DoAutoscroll();
    }

    /// <summary>Keeps the newest line in sight; a short chat begins at the top.</summary>
    public void DoAutoscroll()
    {
        _scrollRect.Stop();
        World.Ui.Layout(Content);
        var height = Content.Rect.Height;
        Content.Pin(height < _scrollRect.Viewport.Rect.Height ? Edge.Top : Edge.Bottom, 0, height);
        // A line that is cut off at the top is hidden, as half a line would look broken.
        var top = FindTop(_scrollRect.Viewport) + Tolerance;
        foreach (var line in Content.Transform.Children)
            line.SceneObject.GetComponent<Group>()?.Alpha = FindTop(line.SceneObject.GetComponent<Box>()!) > top ? 0 : 1;
    }

    private static float FindTop(Box box) => Vector3.Transform(new Vector3(box.Rect.Max, 0), box.Transform.LocalToWorld).Y;

    public void Clear()
    {
        foreach (var line in Content.Transform.Children)
            World.Destroy(line.SceneObject);
    }
}
