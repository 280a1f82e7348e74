using System.Numerics;

namespace Tidemark.Engine;

public partial class InputField
{
    private const float CaretWidth = 4;
    private const double BlinkTime = 0.5;       // seconds

    private Image _caret = null!;
    private Image _selection = null!;
    private double _shownAt;

    private Box Box => field ??= Box.Of(SceneObject);

    private bool IsAt(Vector2 screen) => Box.TryGetLocalPoint(screen, null, out var point) && Box.Rect.Contains(point);

    private void MakeMarks()
    {
        // The clip area hides the ends of a long text that stick out of the field.
        if (!TryGetComponent<ClipArea>(out _))
            SceneObject.AddComponent<ClipArea>();
        _selection = MakeMark("Selection", 0.25f);
        _caret = MakeMark("Caret", 0);
        _selection.Transform.SiblingIndex = 0;
    }

    private Image MakeMark(string name, float alpha)
    {
        // A copied field already has the images for its caret and selection.
        var mark = SceneObject.Find(name)?.GetComponent<Image>() ?? World.CreateObject(name, Transform).AddComponent<Image>();
        (mark.IsTarget, mark.Color, mark.Box.IgnoresLayout) = (false, _text.Color.WithAlpha(alpha), true);
        return mark;
    }

    private void Show()
    {
        if (_caret is null)
            return;
        _text.Value = _edited.Value;
        _hint?.SceneObject.SetActive(_edited.Value.Length == 0);
        _selection.SceneObject.SetActive(IsEditing && _edited.Start != _edited.End);
        _caret.SceneObject.SetActive(IsEditing);
        _edge?.SetActive(IsEditing);
        _shownAt = World.Clock.UnscaledTime;
        if (!IsEditing)
        {
            _text.Box.Position = _text.Box.Position with { X = 0 };
            return;
        }
        Slide(PlaceOf(_edited.Caret));
        Put(_caret, PlaceOf(_edited.Caret), CaretWidth);
        Put(_selection, PlaceOf(_edited.Start), PlaceOf(_edited.End) - PlaceOf(_edited.Start));
    }

    /// <summary>Moves a text that is too long, so that the caret is seen.</summary>
    private void Slide(float caret)
    {
        var room = _text.Box.Rect;
        var most = MathF.Max(0, WidthTo(_edited.Value.Length) + CaretWidth - room.Width);
        var slid = _text.Box.Position.X;
        if (most > 0)
            slid = Numbers.Clamp(slid, room.Min.X - caret, room.Max.X - caret - CaretWidth);
        _text.Box.Position = _text.Box.Position with { X = Math.Clamp(slid, -most, 0) };
    }

    private void Blink()
    {
        var isShown = (World.Clock.UnscaledTime - _shownAt) % (2 * BlinkTime) < BlinkTime;
        _caret.Color = _caret.Color.WithAlpha(isShown ? 1 : 0);
    }

    private void Put(Image mark, float place, float width)
    {
        var height = _text.Size * 1.2f;
        var center = _text.Transform.TransformPoint(new Vector3(place + width / 2, _text.Box.Rect.Center.Y, 0));
        mark.Box.Size = new Vector2(width, height);
        mark.Transform.Position = center;
    }

    /// <summary>Where a click sets the caret, as the number of characters before it.</summary>
    private int FindLetter(PointerEvent pointer)
    {
        if (!_text.Box.TryGetLocalPoint(pointer.Position, pointer.PressCamera, out var point))
            return _edited.Caret;
        var nearest = 0;
        for (var i = 0; i < Value.Length;)
        {
            i = _edited.Next(i);
            if (MathF.Abs(PlaceOf(i) - point.X) < MathF.Abs(PlaceOf(nearest) - point.X))
                nearest = i;
        }
        return nearest;
    }

    /// <summary>Where a letter begins, in units of the text's box.</summary>
    private float PlaceOf(int letter)
    {
        var room = _text.Box.Rect;
        var free = MathF.Max(0, room.Width - WidthTo(Value.Length));
        return room.Min.X + free * _text.Align.ToFraction().X + WidthTo(letter);
    }

    // Measured with a letter behind the text, since spaces at the end have no width of their own.
    private float WidthTo(int letter) => letter == 0 ? 0 : _text.Measure(Value[..letter] + "|").X - _text.Measure("|").X;
}
