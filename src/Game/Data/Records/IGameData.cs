namespace Tidemark.Game;

/// <summary>A record that the <see cref="GameDataManager"/> keeps.</summary>
public interface IGameData
{
    void OnAfterLoad();
    void OnBeforeSave();

    /// <summary>Not called when the player closes the window. Whatever must be stored belongs in <see cref="OnBeforeSave"/>.</summary>
    void OnApplicationClose();
}
