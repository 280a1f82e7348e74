namespace Tidemark.Game;

/// <summary>A record that wants to hear when it is about to be written.</summary>
public interface IBeforeSaveHandler
{
    void OnBeforeSave();
}
