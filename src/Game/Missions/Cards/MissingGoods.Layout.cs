using System.Numerics;

namespace Tidemark.Game;

// Fits the task card to what it says.
public sealed partial class MissingGoods
{
    private const float HintHeight = 32;                    // units; the hint is a line between the name of the task and the missing goods
    private const float HintPlace = 41;                     // units from the middle of the bar up to the hint
    private const float NameHeight = 40;                    // units; the height of the name while a hint is shown
    private const float NameLetters = 26;                   // while a hint is shown, the card is wide enough for the name in letters of this size
    private const float NameMargin = 2;                     // units that stay free beside the name
    private const float NameRise = 6;                       // units by which a hint moves the name up
    private const float KindWidth = 80;                     // units by which the card grows for each kind of goods after the first; a kind with a price of one piece does not count
    private const float BounceTime = 0.08f;                 // seconds

    [Authored] private Box _card = null!;
    [Authored] private Box _bar = null!;
    [Authored] private float _wideBar;                      // the width of the bar less that of the card, while the bar also takes the room of the prize
    [Authored] private Text _name = null!;
    [Authored] private List<SceneObject> _prize = [];
    [Authored] private Text _progressText = null!;          // such as "3 / 5"

    private float _usualCard;
    private float _usualBar;
    private Box _nameBox = null!;
    private GoBar _goBar = null!;
    private (Vector2 Size, Vector2 Place) _usualName;

    protected override void OnCreated()
    {
        (_nameBox, _progressBar, _goBar) = (_name.GetComponent<Box>()!, _bar.GetComponent<UIProgressBar>()!, _go.GetComponent<GoBar>()!);
        (_usualCard, _usualBar, _usualName) = (_card.Size.X, _bar.Size.X, (_nameBox.Size, _nameBox.Position));
        Clear();
    }

    /// <summary>Makes the card wide enough for the numbers of its goods. A hint leaves only one line for the name, so the card must be wide enough for that line, too.</summary>
    private void FitCard(int kinds, bool hasHint = false)
    {
        var numbers = 0;
        for (var i = 0; i < kinds; i++)
            numbers += _counters[i].IsSingle ? 0 : 1;
        var line = hasHint ? _name.Measure(_name.Value).X * NameLetters / _name.Size + NameMargin : 0;
        _card.Size = _card.Size with { X = MathF.Max(_usualCard + (_isMade ? SourceRoom : KindWidth * Math.Max(numbers - 1, 0)), line - _usualName.Size.X) };
    }

    private void Show(int kinds, Advice advice)
    {
        // When the backpack is full, the player has to decide what he keeps. For that he needs the numbers, so they stay below the hint.
        var (isTime, isAbove) = (advice != Advice.None, advice is Advice.MakeRoom or Advice.BringFirst);
        FitCard(kinds, isAbove);
        var isWide = kinds >= ManyKinds;
        _bar.Size = _bar.Size with { X = isWide ? _wideBar : BarWidth };
        foreach (var part in _prize)
            part.SetActive(!isWide);
        var wider = _wideBar - _bar.Size.X;
        _progressText.SceneObject.SetActive(isAbove && kinds == 0);
        _rows.SetActive(kinds > 0 && (isAbove || !isTime));
        // The bar's own fill stays empty where the BegunFill behind it shows how much is paid.
        var showsPayment = Guide.Current is { IsAtSite: true, PricedBridge: null } && _task is { BegunShare: > 0 };
        _progressBar.Share = kinds == 0 ? null : kinds == 1 && !showsPayment ? _counters[0].Share : 0;
        (_nameBox.Size, _nameBox.Position) = isAbove ? (_usualName.Size with { Y = NameHeight }, _usualName.Place + NameRise * Vector2.UnitY) : _usualName;
        _goBar.IsLine = isAbove;
        (_go.Size, _go.Position) = isAbove ? (new Vector2(wider, HintHeight - _bar.Size.Y), new Vector2(wider / 2, HintPlace)) : default;
        if (isTime)
            _goText.Key = GetKey(advice);
        if (_go.SceneObject.IsActive == isTime)
            return;
        _go.SceneObject.SetActive(isTime);
        if (!isTime)
            return;
        World.Tweens.Kill(_bar.Transform);
        _bar.Transform.LocalScale = Vector3.One;
        // The line above the bar is nearly as wide as the card, and has little room to grow.
        _bar.Transform.LightBounce(2, isAbove ? 1.03f : 1.1f, 0.95f, 0, BounceTime);
    }

    private static string GetKey(Advice advice) => advice switch
    {
        Advice.Sweep => "sweep_first_key",
        Advice.Buy => "now_buy_it_key",
        Advice.MakeRoom => "make_room_key",
        Advice.BringFirst => "bring_these_first_key",
        Advice.JoinPieces => "join_pieces_key",
        _ => "bring_it_there_key",
    };

    /// <summary>Lets the bar show the progress of the mission, without a price or a hint.</summary>
    private void Clear()
    {
        FitCard(0);
        _progressBar.Share = null;
        _bar.Size = _bar.Size with { X = BarWidth };
        if (!_progressText.SceneObject.IsActive)
        {
            foreach (var part in _prize)
                part.SetActive(_bar.SceneObject.IsActive);
        }
        _progressText.SceneObject.SetActive(true);
        _rows.SetActive(false);
        (_nameBox.Size, _nameBox.Position) = _usualName;
        _go.SceneObject.SetActive(false);
    }
}
