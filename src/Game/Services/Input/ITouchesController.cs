namespace Tidemark.Game;

/// <summary>Lets touches, clicks and keys through or not.</summary>
public interface ITouchesController
{
    bool IsEnabled { get; set; }
}
