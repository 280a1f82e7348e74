namespace Tidemark.Game;

/// <summary>A list of levels to choose from by their names.</summary>
public sealed class UILevelSelector : Component
{
    [Authored(IsMain = true)] private Dropdown _selector = null!;

    public Dropdown Selector => _selector;

    /// <summary>The name of the chosen level.</summary>
    public string Value
    {
        get => _selector.Value >= 0 ? _selector.Options[_selector.Value] : "";
        set
        {
            for (var i = 0; i < _selector.Options.Count; i++)
            {
                if (_selector.Options[i] != value)
                    continue;
                _selector.Value = i;
                return;
            }
        }
    }
}
