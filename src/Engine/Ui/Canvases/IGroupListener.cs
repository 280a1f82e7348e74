namespace Tidemark.Engine;

/// <summary>Hears when a group on or above the component begins or ceases to let it react.</summary>
public interface IGroupListener
{
    void OnGroupChanged();
}
