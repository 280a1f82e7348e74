namespace Tidemark.Game;

/// <summary>A record that is told when it is about to be written.</summary>
public interface IBeforeSaveHandler
{
    void OnBeforeSave();
}
