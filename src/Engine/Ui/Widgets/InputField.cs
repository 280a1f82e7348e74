namespace Tidemark.Engine;

/// <summary>A line of text that the player can write.</summary>
public partial class InputField : Component, INeedsBox, IPointerDown, IDrag
{
    [Authored] private Text _text = null!;
    [Authored] private Text? _hint;
    [Authored] private SceneObject? _edge;      // seen while the player writes
    [Authored] private int _limit;
    [Authored] private bool _isInteractable = true;

    private readonly EditedText _edited = new();
    private string _before = "";
    private int _pressed;                       // the letter at which the pointer went down

    /// <summary>Called when the text has changed, by the player or by code.</summary>
    public event Action<string>? Changed;

    /// <summary>Called when the writing has ended, by the player or by code.</summary>
    public event Action<string>? Ended;

    /// <summary>Called when the player has ended the writing with Enter.</summary>
    public event Action<string>? Submitted;

    /// <summary>Gets the text, the place of the caret and a new character. Gives the character to write, or '\0' for none.</summary>
    public Func<string, int, char, char>? Check { get; set; }

    /// <summary>The most characters that the player can write; 0 for any number.</summary>
    public int Limit { get => _limit; set => _limit = value; }

    public bool IsInteractable
    {
        get => _isInteractable;
        set
        {
            _isInteractable = value;
            if (!value)
                EndEditing();
        }
    }

    public string Value
    {
        get => _edited.Value;
        set
        {
            if (_edited.Value == value)
                return;
            _edited.Set(value);
            Announce();
        }
    }

    public bool IsEditing { get; private set; }

    /// <summary>Lets the player write. The old text is selected, so what he types replaces it.</summary>
    public void Edit()
    {
        if (IsEditing || !IsActiveAndEnabled || !IsInteractable)
            return;
        World.Ui.Edited?.EndEditing();
        World.Ui.Edited = this;
        (IsEditing, World.Input.IsTyping) = (true, true);
        _before = Value;
        _edited.SelectAll();
        Show();
    }

    public void EndEditing()
    {
        if (!IsEditing)
            return;
        IsEditing = false;
        World.Ui.Edited = null;
        World.Input.IsTyping = false;
        Show();
        Ended?.Invoke(Value);
    }

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (!Group.LetsInteract(this))
            return;
        _pressed = FindLetter(pointer);
        if (IsEditing)
            _edited.MoveTo(_pressed);
        else
            Edit();
        Show();
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (!IsEditing)
            return;
        _edited.MoveTo(_pressed);
        _edited.MoveTo(FindLetter(pointer), selects: true);
        Show();
    }

    protected internal override void OnCreated()
    {
        (_text.HasTags, _text.Wraps) = (false, false);
        _edited.Set(_text.Value);
        MakeMarks();
    }

    protected internal override void OnEnabled() => Show();
    protected internal override void OnDisabled() => EndEditing();

    protected internal override void OnUpdate()
    {
        if (!IsEditing)
            return;
        for (var i = 0; i < World.Input.Strokes.Length && IsEditing; i++)
            Take(World.Input.Strokes[i]);
        foreach (ref readonly var change in World.Input.PointerChanges)
        {
            if (change.Phase == PointerPhase.Pressed && !IsAt(change.Position))
                EndEditing();
        }
        Blink();
    }

    private void Take(TextStroke stroke)
    {
        var before = _edited.Value;
        if (stroke.Key == Key.None)
            Write(stroke.Text);
        else if (stroke.HasCtrl)
            UseClipboard(stroke.Key);
        else
            Press(stroke);
        // Escape has already reported the old text.
        if (IsEditing && before != _edited.Value)
            Announce();
        else
            Show();
    }

    private void Press(TextStroke stroke)
    {
        switch (stroke.Key)
        {
            case var key when LeadsOn(stroke):
                Leave(key);
                break;
            case Key.Left or Key.Right:
                _edited.Step(stroke.Key == Key.Right, stroke.HasShift);
                break;
            case Key.Home or Key.Up:
                _edited.MoveTo(0, stroke.HasShift);
                break;
            case Key.End or Key.Down:
                _edited.MoveTo(Value.Length, stroke.HasShift);
                break;
            case Key.Backspace or Key.Delete:
                _edited.Erase(stroke.Key == Key.Delete);
                break;
            case Key.Enter or Key.NumpadEnter:
                EndEditing();
                Submitted?.Invoke(Value);
                break;
            case Key.PadSouth or Key.PadEast:
                EndEditing();
                break;
            case Key.Escape:
                Value = _before;
                EndEditing();
                break;
        }
    }

    /// <summary>Whether a key leads to another widget.</summary>
    private bool LeadsOn(TextStroke stroke) => !World.Input.IsTakenOver
        && (stroke.Key is Key.Tab or (>= Key.PadNorth and <= Key.PadRight) || stroke.Key is Key.Up or Key.Down && !stroke.HasShift);

    /// <summary>Ends the writing, and lets the key move the focus on from this field.</summary>
    private void Leave(Key key)
    {
        EndEditing();
        if (IsInteractable)
            World.Ui.Focus.Choose(this);
        World.Input.Hold(key);
        World.Input.Release(key);
    }

    private void UseClipboard(Key key)
    {
        switch (key)
        {
            case Key.A:
                _edited.SelectAll();
                break;
            case Key.C or Key.X when _edited.Selected.Length > 0:
                World.Platform.Window.Clipboard = _edited.Selected;
                if (key == Key.X)
                    _edited.Replace("");
                break;
            case Key.V:
                Write(World.Platform.Window.Clipboard);
                break;
        }
    }

    private void Write(string text)
    {
        _edited.Replace("");
        foreach (var rune in text.EnumerateRunes())
        {
            if (System.Text.Rune.IsControl(rune) || (_limit > 0 && Value.Length + rune.Utf16SequenceLength > _limit))
                continue;
            if (Check is null)
                _edited.Replace(rune.ToString());
            else if (rune.IsBmp && Check(Value, _edited.Caret, (char)rune.Value) is var allowed and not '\0')
                _edited.Replace(allowed.ToString());
        }
    }

    private void Announce()
    {
        Show();
        Changed?.Invoke(Value);
    }
}
