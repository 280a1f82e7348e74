using System.Numerics;

namespace Tidemark.Game;

/// <summary>The player's things of one kind.</summary>
public sealed class RoomObjectSelectTab : Component
{
    private const int ButtonsPerTick = 3;

    [Authored] private HomeScreenType _type = HomeScreenType.None;
    [Authored] private Transform _buttonRoot = null!;
    [Authored] private ScrollView _scrollRect = null!;

    private readonly List<RoomObjectSelectButton> _buttons = [];
    private Func<string, bool>? _wasObjectPlaced;
    private GameSaveData? _save;
    private bool _keepsPlace;                           // while it is gone for the piece in the hand

    public HomeScreenType Type => _type;

    /// <summary>Fills the list, a part in each tick.</summary>
    /// <param name="wasObjectPlaced">Whether a thing has a place already.</param>
    public IEnumerator<Wait> Initialize(List<string> ids, Func<string, bool> wasObjectPlaced, Action<string> buttonPressed)
    {
        _wasObjectPlaced = wasObjectPlaced;
        for (var i = 0; i < ids.Count; i++)
        {
            _buttons.Add(RoomObjectSelectButton.Create(ids[i], _buttonRoot, Press));
            if (i % ButtonsPerTick == 0)
                yield return Wait.Frame;
        }
        yield return Wait.Frame;
        ScrollToTop();
        UpdateButtonSelection();

        void Press(string id)
        {
            buttonPressed(id);
            UpdateButtonSelection();
        }
    }

    protected override void OnEnabled()
    {
        _save = GameSaveData.Current;
        _save.NewHomeProductCountChange += UpdateNewBadges;
        UpdateButtonSelection();
        UpdateNewBadges(false);
        if (!_keepsPlace)
            ScrollToTop();
    }

    // Another tab hides the page itself, a piece in the hand all of them.
    protected override void OnDisabled()
    {
        _save?.NewHomeProductCountChange -= UpdateNewBadges;
        _keepsPlace = SceneObject.IsActive;
    }

    private void UpdateNewBadges(bool hasNew) => _buttons.ForEach(static button => button.UpdateNewBadge());

    private void ScrollToTop() => _scrollRect.NormalizedPosition = Vector2.UnitY;

    private void UpdateButtonSelection()
    {
        foreach (var button in _buttons)
            button.Selected = _wasObjectPlaced!(button.Id);
    }
}
