namespace Tidemark.Game;

/// <summary>Shows one of several objects, the first one to begin with.</summary>
public sealed class TabPanel : Component
{
    [Authored] private List<Button> _tabButtons = [];
    [Authored] private List<SceneObject> _tabs = [];

    public void SelectTab(int index)
    {
        for (var i = 0; i < _tabs.Count; i++)
            _tabs[i].SetActive(i == index);
    }

    protected override void OnCreated()
    {
        for (var i = 0; i < _tabButtons.Count; i++)
        {
            var index = i;
            _tabButtons[i].Clicked += () => SelectTab(index);
        }
        SelectTab(0);
    }
}
