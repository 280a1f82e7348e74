namespace Tidemark.Engine;

/// <summary>Hears when a group on the component's object or on a parent begins or ceases to let it react.</summary>
public interface IGroupListener
{
    void OnGroupChanged();
}
