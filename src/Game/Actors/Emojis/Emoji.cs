using System.Numerics;

namespace Tidemark.Game;

/// <summary>A small face that rises over somebody's head and tells how he feels.</summary>
public sealed class Emoji : FactoryProduct
{
    [Authored] private Image _image = null!;
    [Authored] private List<EmojiSet> _emojiSet = [];
    [Authored] private Curve _motionCurve = Curve.Linear;       // how high the face has risen; time and height go from 0 to 1
    [Authored] private Curve _alphaCurve = Curve.Linear;
    [Authored] private float _time = 2;                         // seconds
    [Authored] private float _distance = 2;                     // metres

    private Vector3 _start;
    private float _phase;
    private Transform? _character;                              // the face moves along with him
    private Vector3 _above;

    public static Emoji Create() => (Emoji)EmojiFactory.Instance.Create();

    public static Emoji Create(EmojiType type, Vector3 position)
    {
        var emoji = Create();
        emoji.Show(emoji._emojiSet.Find(set => set.Type == type), position);
        return emoji;
    }

    /// <summary>Shows one of the faces that fit a mood.</summary>
    public static Emoji Create(EmojiGroup group, Vector3 position)
    {
        var emoji = Create();
        var fitting = emoji._emojiSet.FindAll(set => (set.Group & group) != 0);
        emoji.Show(fitting.Count > 0 ? fitting.GetRandom() : null, position);
        return emoji;
    }

    /// <summary>Lets the face rise from a place.</summary>
    public void Move(Vector3 position)
    {
        (_start, _phase, _character) = (position, 0, null);
        Place();
    }

    /// <summary>Lets the face move along with a character.</summary>
    public void Follow(Transform character) => (_character, _above) = (character, _start - character.Position);

    protected override void OnLateUpdate()
    {
        if (_phase >= 1)
        {
            Destroy();
            return;
        }
        _phase += World.Clock.DeltaTime / _time;
        if (_character.IsAlive())
            _start = _character.Position + _above;
        Place();
    }

    private void Show(EmojiSet? set, Vector3 position)
    {
        if (set is null)
        {
            Destroy();
            return;
        }
        _image.Sprite = set.Sprite;
        Move(position);
    }

    private void Place()
    {
        Helpers.PlaceWorldToRectPoint(Transform, _start + Vector3.UnitY * _distance * Math.Clamp(_motionCurve.At(_phase), 0, 1));
        _image.Color = Color.White.WithAlpha(_alphaCurve.At(_phase));
    }

    /// <summary>One face, and the moods that it fits.</summary>
    public sealed class EmojiSet
    {
        [field: Authored] public EmojiType Type { get; private set; }
        [field: Authored] public Sprite? Sprite { get; private set; }
        [field: Authored] public EmojiGroup Group { get; private set; }
    }
}
