using System.Numerics;

namespace Tidemark.Game;

/// <summary>A row of cards. The player moves through it with the two arrows.</summary>
public sealed class CardShelf : Component
{
    private const float SlideTime = 0.4f;

    [Authored] private Grid _cards = null!;
    [Authored] private LoomButton _left = null!;
    [Authored] private LoomButton _right = null!;
    [Authored] private int _seen = 1;                   // cards that are seen at once, side by side

    private readonly List<Component> _made = [];
    private Func<int, Transform, Component>? _make;
    private int _count;
    private int _index;
    private float _start;                               // where the row stands while its first card is seen

    /// <summary>The card to which the shelf was last moved.</summary>
    public int Index => _index;

    public LoomButton Left => _left;
    public LoomButton Right => _right;

    /// <param name="count">The number of cards; 0 hides the shelf.</param>
    /// <param name="make">Makes the card with the given number, as a child of the given object.</param>
    public void Fill(int count, Func<int, Transform, Component> make)
    {
        (_count, _make) = (count, make);
        SceneObject.SetActive(count > 0);
        _cards.Columns = Math.Max(count, 1);
        _start = _cards.GetComponent<Box>()!.Position.X;
        ScrollTo(0, animated: false);
        UpdateMoveButtons();
    }

    /// <summary>Does nothing if no card has this index.</summary>
    public void MoveTo(int index)
    {
        if (index < 0 || index >= _count)
            return;
        _index = index;
        ScrollTo(index, animated: true);
        UpdateMoveButtons();
    }

    /// <summary>Shows the cards from this one on, and leaves <see cref="Index"/> and the arrows as they are.</summary>
    public void ScrollTo(int index, bool animated)
    {
        index = Math.Clamp(index, 0, Math.Max(_count - 1, 0));
        ShowCards(index);
        var box = _cards.GetComponent<Box>()!;
        var place = new Vector2(_start - (_cards.Cell.X + _cards.Spacing.X) * index, box.Position.Y);
        World.Tweens.Kill(box);
        if (animated)
            box.DOMoveAnchoredPosition(place, SlideTime).SetId(box).SetUnscaled();
        else
            box.Position = place;
    }

    public void UpdateMoveButtons()
    {
        _left.SceneObject.SetActive(_index > 0);
        _right.SceneObject.SetActive(_index < _count - _seen);
    }

    private void ShowCards(int first)
    {
        while (_made.Count < Math.Min(first + _seen, _count))
            _made.Add(_make!(_made.Count, _cards.Transform));
        for (var i = 0; i < _made.Count; i++)
        {
            var isSeen = i >= first && i < first + _seen;
            (_made[i] as IShelfCard)?.SetSeen(isSeen);
            // Keyboard and gamepad must not reach cards that are out of sight.
            _made[i].GetComponent<Group>()?.IsInteractable = isSeen;
        }
    }
}
