using System.Numerics;

namespace Tidemark.Game;

/// <summary>The card at a place where a screen opens, such as the market. It looks like a button, so a click on it opens the screen if the hero stands there.</summary>
public sealed class CounterCard : Component
{
    private Box _box = null!;
    private Group _group = null!;
    private Canvas _canvas = null!;

    protected override void OnCreated() => (_box, _group, _canvas) = (GetComponent<Box>()!, GetComponent<Group>()!, GetComponent<Canvas>()!);

    /// <param name="place">Where the player has clicked on the level.</param>
    /// <returns>Whether the click was meant for this card.</returns>
    public bool TryPress(Vector2 place)
    {
        if (_group.Alpha < 0.5f || !_box.TryGetLocalPoint(place, _canvas.Camera, out var point) || !_box.Rect.Contains(point))
            return false;
        GetComponentInParent<IScreenTrigger>()?.Enter();
        return true;
    }
}
