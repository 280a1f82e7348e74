namespace Tidemark.Game;

/// <summary>Replaces or deletes the player's save, and ends the game.</summary>
public sealed class SavesConsoleWindow : CustomConsoleWindow, IConsoleOpeningHandler
{
    private const int DeleteIndex = 1;
    private const int MostLines = 20;
    private const string DoText = "Do";
    private static readonly Color WarningColor = new(212 / 255f, 102 / 255f, 105 / 255f);

    private readonly StringDropdown _actionsDropdown;
    private readonly ConsoleButton _doActionButton;
    private bool _isSure;

    public SavesConsoleWindow()
    {
        Caption = "Saves";
        this.AddText("WARNING!\nAny action here will quit the application after clicking on the 'Do' button.")
            .SetTextAlignment(Align.Center).SetColor(WarningColor).SetFlexibleWidth(1).SetFixedHeight(80);
        var row = this.AddHorizontalLayout();
        _actionsDropdown = row.AddStringDropdown().SetMaxLines(MostLines).AddItem("Selecat action").AddItem("Delete current save").SetSelectedItemIndex(0)
            .AddValueChangedHandler(_ => Reset());
        _doActionButton = row.AddButton(DoText).Dangerous().SetFixedWidth(200).AddClickHandler(_ => Do());
        foreach (var save in EmbeddedSavesRepository.GetAllLevels())
            _actionsDropdown.AddItem(save, Path.GetFileName(save));
        this.AddButton("Copy current save").SetFlexibleWidth(1).AddClickHandler(static _ => ConsoleUtils.Clipboard = Write(GameSaveData.Current));
    }

    public void OnConsoleOpening()
    {
        _actionsDropdown.SelectedItemIndex = 0;
        Reset();
    }

    private static string Write(GameSaveData save)
    {
        using var stream = new MemoryStream();
        new StandardJsonSerializer().Serialize(stream, save);
        return System.Text.Encoding.UTF8.GetString(stream.GetBuffer(), 0, (int)stream.Length);
    }

    internal static void Install(string save)
    {
        try
        {
            if (EmbeddedSavesRepository.Read(save) is not { } text)
            {
                Log.Error($"There is no save '{save}'.");
                return;
            }
            var record = new StandardJsonSerializer().Deserialize<GameSaveData>(new MemoryStream(text)) ?? throw new InvalidDataException("The file is empty.");
            // Otherwise the new save would replace the player's own in the cloud.
            CloudSavesHelper.DisableCloudSaves(null);
            GameSaveData.InstallAndCloseApplication(record);
        }
        catch (Exception error) when (error is Newtonsoft.Json.JsonException or InvalidDataException)
        {
            Log.Error($"The save '{save}' makes no sense, so the present one stays.", error);
        }
    }

    private void Reset()
    {
        _isSure = false;
        _doActionButton.Text = DoText;
        _doActionButton.Interactable = _actionsDropdown.SelectedItemIndex > 0;
    }

    /// <summary>The first press only asks, as the present save cannot be brought back.</summary>
    private void Do()
    {
        if (!_isSure)
        {
            _isSure = true;
            _doActionButton.Text = "Really?";
            return;
        }
        Reset();
        if (_actionsDropdown.SelectedItemIndex == DeleteIndex)
            LoomGameSaveData.DeleteAndCloseApplication();
        else if (_actionsDropdown is { SelectedItemIndex: > DeleteIndex, Value: { } save })
            Install(save);
    }
}
