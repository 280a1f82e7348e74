namespace Tidemark.Game;

/// <summary>Plays any sound of the game.</summary>
public sealed class SoundConsoleWindow : CustomConsoleWindow
{
    public SoundConsoleWindow()
    {
        Caption = "Sounds";
        var row = this.AddHorizontalLayout();
        var sounds = World.Current.Content.Names<AudioClip>().Order(StringComparer.OrdinalIgnoreCase).ToList();
        var list = row.AddStringDropdown().AddItems(sounds).SetSelectedItemIndex(sounds.Count > 0 ? 0 : -1).AddValueChangedHandler(Play);
        row.AddButton("Play").Giving().SetFixedWidth(200).AddClickHandler(_ => Play(list));
    }

    private static void Play(StringDropdown list)
    {
        if (list.Value is { } name)
            AudioService.Instance.PlaySfx(World.Current.Content.Find<AudioClip>(name));
    }
}
